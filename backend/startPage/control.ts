import type { Fault, ReceivedRequest } from '../control';
import type { State } from '../state';

async function ask<Reply>(method: string, path: string, body?: unknown): Promise<Reply> {
  const reply = await fetch(`/_control/${path}`, { method, body: JSON.stringify(body) });
  if (!reply.ok) throw new Error(await reply.text());
  return reply.json();
}

/** Steers the backend. */
export const control = {
  state: () => ask<State>('GET', 'state'),
  reset: () => ask('POST', 'reset'),
  faults: () => ask<Fault[]>('GET', 'faults'),
  setFaults: (faults: Fault[]) => ask('PUT', 'faults', faults),
  latestRequests: (count: number) =>
    ask<ReceivedRequest[]>('GET', `requests?path=/api/*&last=${count}`),
};
