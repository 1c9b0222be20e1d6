/*
 * Wraps the backend's control routes under `/_control/` in typed calls for the page. They share
 * `ask`, which sends the body as JSON and parses the reply. A refused request becomes a thrown
 * `Error` whose message the panels show as it is, so callers handle failure by catching, not by
 * looking at a status.
 */
import type { Fault, ReceivedRequest } from '../control';
import type { Scan, Tab } from '../data/tabs';
import type { Check, Register, Waiting } from '../routes/restaurantSide';
import type { BillMove, OrderMove, ScanMove, TabMove } from '../routes/staff';
import type { State } from '../state';

async function ask<Reply>(method: string, path: string, body?: unknown): Promise<Reply> {
  // `JSON.stringify(undefined)` is `undefined`, so a call without a body sends none, which `fetch`
  // demands of a GET.
  const reply = await fetch(`/_control/${path}`, { method, body: JSON.stringify(body) });
  if (reply.ok) return reply.json();
  // A refusal that isn't JSON, or holds no error message, falls back to the status text.
  const refusal = await reply.json().catch(() => undefined);
  throw new Error(refusal?.errors?.[0]?.message ?? reply.statusText);
}

/** Steers the backend. */
export const control = {
  state: () => ask<State>('GET', 'state'),
  reset: () => ask('POST', 'reset'),
  faults: () => ask<Fault[]>('GET', 'faults'),
  setFaults: (faults: Fault[]) => ask('PUT', 'faults', faults),
  latestRequests: (count: number, path = '/api/*') =>
    ask<ReceivedRequest[]>('GET', `requests?path=${path}&last=${count}`),
  registers: () => ask<Register[]>('GET', 'registers'),
  register: (locationId: string) => ask<Register>('GET', `registers/${locationId}`),
  checks: (locationId: number) => ask<Check[]>('GET', `registers/${locationId}/bills`),
  waiting: () => ask<Waiting>('GET', 'waiting'),
  moveBill: (locationId: number, id: number, move: BillMove) =>
    ask('POST', `registers/${locationId}/bills/${id}`, move),
  moveTab: (code: string, move: TabMove) => ask<Tab>('POST', `tabs/${code}`, move),
  moveScan: (guid: string, move: ScanMove) => ask<Scan>('POST', `scans/${guid}`, move),
  moveOrder: (id: number | string, move: OrderMove) => ask('POST', `orders/${id}`, move),
};
