/** How thorough a run is. */
export type Scale = { size: { locations: number; brands: number }; rounds: number };

/** What a file in `measures/` exports as `measure`. */
export type Measure = (scale: Scale) => Promise<Figure[]>;

export type Figure = {
  what: string;
  /** A count is the same on every machine, so only a count above its aim fails the bench. */
  unit: 'times' | 'ms' | 'count';
  /** One of each round. Their median is held against the aim. */
  values: number[];
  atMost: number;
  /** What a ratio is held against, and the milliseconds of both. */
  yardstick?: { what: string; own: number; other: number };
};

export const median = (values: number[]) =>
  values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)] ?? Number.NaN;

/** The results of so many rounds. Where they are several, one more goes before and only warms up. */
export async function repeat<Result>(rounds: number, take: () => Promise<Result>) {
  if (rounds > 1) await take();
  const results: Result[] = [];
  while (results.length < rounds) results.push(await take());
  return results;
}

/** Of a count, at every scale. What the clock sets off in one of them leaves their median alone. */
export const COUNTED_ROUNDS = 3;

type Comparison = {
  what: string;
  against: string;
  atMost: number;
  rounds: number;
  /** Both give the processor time that they took. */
  subject: () => Promise<number>;
  yardstick: () => Promise<number>;
};

/** Runs the subject and its yardstick in turns, so that whatever else the machine does meets both. */
export async function compare(comparison: Comparison): Promise<Figure> {
  const { what, against, atMost, rounds, subject, yardstick } = comparison;
  const times = await repeat(rounds, async () => ({
    own: await subject(),
    other: await yardstick(),
  }));
  return {
    what,
    unit: 'times',
    values: times.map(({ own, other }) => own / other),
    atMost,
    yardstick: {
      what: against,
      own: median(times.map(({ own }) => own)),
      other: median(times.map(({ other }) => other)),
    },
  };
}
