import { QueryClientProvider } from '@tanstack/react-query';
import { act, type ReactNode } from 'react';
import { Provider } from 'react-redux';
import { expect } from 'vitest';
import { renderHook } from '@/core/hooks/renderHook';
import { queryClient } from '@/core/queryCache';
import { startHeartbeat } from '@/domain/heartbeat';
import { clearUserData } from '@/domain/member/clearUserData';
import { transformUser } from '@/domain/member/userRecord';
import { store } from '@/store/store';
import { setUser } from '@/store/userSlice';
import type { BackendControl } from '../backend/controlClient';
import { finish, pass } from './inProcess';

/** A second at a time, so that what React does in answer happens in between. */
export async function wait(milliseconds = 1000) {
  for (let left = milliseconds; left > 0; left -= 1000) await act(() => pass(Math.min(left, 1000)));
}

/** Calls what a screen offers, and waits for its end. */
export const run = <Result,>(call: () => Promise<Result>) => act(() => finish(call()));

/** What the call gives, or the message of its error, once all that follows it has come too. */
export const outcome = <Result,>(call: () => Promise<Result>) =>
  act(async () => {
    const result = await finish(call()).catch(({ message }: Error) => message);
    await pass(1000);
    return result;
  });

/** The member presses, can't be told the end for now, and leaves the screen. They hear of it later. */
export const pressAndLeaveScreen = (press: () => Promise<unknown>, leave: () => void) =>
  act(async () => {
    const end = press();
    await pass(5000);
    leave();
    expect(await finish(end)).toBeUndefined();
  });

/** For a test in Node: the app of one of the backend's members, in place of any other's. */
export async function signInAs(backend: BackendControl, name: string) {
  const member = (await backend.state()).members[name];
  if (!member) throw new Error(`The backend has no member "${name}"`);
  await clearUserData();
  queryClient.clear();
  store.dispatch(setUser(transformUser(member.user)));
  await finish(startHeartbeat({ forceStale: true }));
}

/** For `renderHook`: what a screen finds around it. */
export const inApp = (probe: ReactNode) => (
  <Provider store={store}>
    <QueryClientProvider client={queryClient}>{probe}</QueryClientProvider>
  </Provider>
);

/** A screen that uses the hook, and that the member may leave. */
export const openScreen = <Result,>(useHook: () => Result) => renderHook(useHook, undefined, inApp);

/** Gives a way to read what the hook has last returned. */
export const screenWith = <Result,>(useHook: () => Result) => openScreen(useHook).latest;
