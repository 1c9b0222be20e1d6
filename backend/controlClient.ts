import type { Fault, ReceivedRequest } from './control';
import type { OrderMove, ScanMove, TabMove } from './routes/staff';
import type { State } from './state';

/** Steers a running backend, and tells what the app asked of it. */
export function controlOf(url: string) {
  const ask = async (method: string, path: string, body?: unknown) => {
    const reply = await fetch(`${url}/_control${path}`, { method, body: JSON.stringify(body) });
    return reply.json();
  };
  return {
    url,
    /** With a time, as if the backend had started then. Its clock stands still there. */
    reset: (time?: string) => ask('POST', '/reset', { time }),
    state: (): Promise<State> => ask('GET', '/state'),
    /** Changes what the patch names. */
    change: (patch: object) => ask('PATCH', '/state', patch),
    fail: (fault: Fault) => ask('POST', '/faults', fault),
    mend: () => ask('DELETE', '/faults'),
    /** As the staff would at the register. */
    moveTab: (code: string, move: TabMove) => ask('POST', `/tabs/${code}`, move),
    moveScan: (guid: string, move: ScanMove) => ask('POST', `/scans/${guid}`, move),
    moveOrder: (id: number | string, move: OrderMove = {}) => ask('POST', `/orders/${id}`, move),
    requests: (path: string): Promise<ReceivedRequest[]> => ask('GET', `/requests?path=${path}`),
    /** What the app has logged so far. It sends its events every few seconds. */
    events: (): Promise<object[]> => ask('GET', '/events'),
  };
}

export type BackendControl = ReturnType<typeof controlOf>;
