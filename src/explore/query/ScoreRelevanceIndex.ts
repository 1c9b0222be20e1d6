type Scored = { id: number | string };

/** How well each location answers a search by text. */
export class ScoreRelevanceIndex {
  /** Below this score a location is a mere suggestion. */
  readonly threshold: number;
  /** By location id. */
  readonly scores: ReadonlyMap<number, number>;
  /** Highest first. */
  readonly sortedScores: [id: number, score: number][];

  constructor({ threshold, scores }: Pick<ScoreRelevanceIndex, 'threshold' | 'scores'>) {
    this.threshold = threshold;
    this.scores = scores;
    this.sortedScores = [...scores].sort(([, one], [, other]) => other - one);
  }

  get hasThreshold(): boolean {
    return this.threshold > 0;
  }

  /** A position in `sortedScores`, or -1. */
  get firstIndexBelowThreshold(): number {
    return this.sortedScores.findIndex(([, score]) => score < this.threshold);
  }

  getLocationScore({ id }: Scored): number | undefined {
    return this.scores.get(Number(id));
  }

  getScore(location: Scored): number {
    return this.getLocationScore(location) ?? Number.NEGATIVE_INFINITY;
  }

  locationWithinThreshold(location: Scored): boolean {
    return this.getScore(location) >= this.threshold;
  }
}
