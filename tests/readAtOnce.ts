import type { Success } from '@/funds/runner/moveMoney';

/** What a press comes to for a member who reads of it at once: the success, or a failure. */
export async function readAtOnce<Result>(
  press: Promise<Success<Result> | undefined | null>,
): Promise<Result | undefined> {
  try {
    const success = await press;
    success?.told();
    return success?.result;
  } catch (failure) {
    if (failure instanceof Error && 'onShown' in failure) (failure.onShown as () => void)?.();
    throw failure;
  }
}
