import { wait } from './async';

type Polling<Answer> = {
  isFinal: (answer: Answer) => boolean;
  /** Milliseconds from an answer to the next question. */
  interval: number;
  signal?: AbortSignal;
};

/**
 * Asks at once, then again and again, and hands out each answer up to the final one. A failure of
 * `ask` ends the poll. So does the signal, with an "AbortError", whatever the question under way
 * comes to: an aborted request reads as a lost connection, which `ask` may take for "not yet".
 */
export async function* pollUntilFinal<Answer>(
  ask: () => Promise<Answer>,
  { isFinal, interval, signal }: Polling<Answer>,
): AsyncGenerator<Answer, void> {
  for (;;) {
    const answer = await unlessAborted(ask, signal);
    yield answer;
    if (isFinal(answer)) return;
    await unlessAborted(() => wait(interval), signal);
  }
}

const ABORT_ERROR = 'AbortError';

export const isAbortError = (failure: unknown) =>
  failure instanceof Error && failure.name === ABORT_ERROR;

/** Fails with an "AbortError" as soon as the signal is aborted, whatever the work comes to. */
export function unlessAborted<T>(start: () => Promise<T>, signal?: AbortSignal): Promise<T> {
  return new Promise((resolve, reject) => {
    const abort = () => reject(Object.assign(new Error('Aborted'), { name: ABORT_ERROR }));
    if (signal?.aborted) return abort();
    signal?.addEventListener('abort', abort);
    start()
      .then(resolve, reject)
      .finally(() => signal?.removeEventListener('abort', abort));
  });
}
