import { expect } from 'vitest';
import type { Success } from '@/funds/runner/moveMoney';
import { finish, pass } from './inProcess';

/** A press that moves money. */
export type Press<Result = unknown> = Promise<Success<Result> | undefined | null>;

/** What a press comes to for a member who reads of it at once: the success, or a failure. */
export async function readAtOnce<Result>(press: Press<Result>): Promise<Result | undefined> {
  try {
    const success = await press;
    success?.told();
    return success?.result;
  } catch (failure) {
    if (failure instanceof Error && 'onShown' in failure) (failure.onShown as () => void)?.();
    throw failure;
  }
}

/** The member presses, can't be told the end for now, and leaves the page. They hear of it later. */
export async function pressAndLeave(press: (page: AbortSignal) => Press, seconds = 5) {
  const page = new AbortController();
  const end = readAtOnce(press(page.signal));
  // Else a failure before the member leaves would count as one that nobody has handled.
  end.catch(() => {});
  await pass(1000 * seconds);
  page.abort();
  expect(await finish(end)).toBeUndefined();
}
