import type { Success } from '@/funds/runner/moveMoney';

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
