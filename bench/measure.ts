/** A measure and what it is held against, both taken in the same run. */
export type Result = {
  what: string;
  /** A ratio to the yardstick, a number of times, or milliseconds where `what` says so. */
  value: number;
  yardstick: string;
  aim: string;
  /** The time behind the ratio, for orientation. */
  milliseconds?: number;
};

const median = (values: number[]) =>
  values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)] ?? Number.NaN;

/**
 * Runs the subject and its yardstick in turns, so that whatever else the machine does meets both.
 * `prepare` isn't measured; what it returns goes to the subject.
 */
export async function compare<T>(
  rounds: number,
  prepare: () => T | Promise<T>,
  subject: (prepared: T) => unknown,
  yardstick: (prepared: T) => unknown,
) {
  const times: [number[], number[]] = [[], []];
  // The first round warms up.
  for (let round = 0; round <= rounds; round += 1)
    for (const [index, run] of [subject, yardstick].entries()) {
      const prepared = await prepare();
      const start = performance.now();
      await run(prepared);
      if (round > 0) times[index]?.push(performance.now() - start);
    }
  const [milliseconds, ofYardstick] = [median(times[0]), median(times[1])];
  return { value: milliseconds / ofYardstick, milliseconds };
}

export { median };
