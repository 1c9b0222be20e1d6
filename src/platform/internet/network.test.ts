import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { Network, NetworkState } from './network.types';

let device: EventTarget & { onLine: boolean };
const go = (onLine: boolean) => {
  device.onLine = onLine;
  device.dispatchEvent(new Event(onLine ? 'online' : 'offline'));
};
const probe = vi.fn(async () => new Response(null, { status: 204 }));
const seen: unknown[] = [];
let network: Network;

beforeEach(async () => {
  vi.useFakeTimers();
  device = Object.assign(new EventTarget(), { onLine: true });
  vi.stubGlobal('window', device);
  vi.stubGlobal('navigator', device);
  vi.stubGlobal('fetch', probe);
  vi.resetModules();
  probe.mockClear();
  seen.length = 0;
  network = (await import('./network')).network;
  network.subscribe(({ isConnected, isInternetReachable }: NetworkState) =>
    seen.push([isConnected, isInternetReachable]),
  );
  network.configure({ address: 'https://api.example/health', isReachable: (s) => s === 204 });
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

test('the backend is asked every ten seconds, and every five while it does not answer', async () => {
  expect(seen).toEqual([[true, null]]);
  await network.refresh();
  expect(seen.at(-1)).toEqual([true, true]);
  probe.mockRejectedValueOnce(new Error('down'));
  await vi.advanceTimersByTimeAsync(10_000);
  expect(seen.at(-1)).toEqual([true, false]);
  await vi.advanceTimersByTimeAsync(5000);
  expect(seen.at(-1)).toEqual([true, true]);
  expect(probe).toHaveBeenCalledTimes(3);
});

test('offline the backend is out of reach, and online again until it has answered', async () => {
  await network.refresh();
  go(false);
  expect(seen.at(-1)).toEqual([false, false]);
  await vi.advanceTimersByTimeAsync(60_000);
  expect(probe).toHaveBeenCalledTimes(1);

  go(true);
  expect(seen.at(-1)).toEqual([true, false]);
  await vi.advanceTimersByTimeAsync(0);
  expect(seen.at(-1)).toEqual([true, true]);
});

test('an answer that comes after the network has gone changes nothing', async () => {
  const asked = network.refresh();
  go(false);
  await asked;
  expect(seen.at(-1)).toEqual([false, false]);
});
