import { anything, flag, index, optional, record, type TypeOf, text } from '@/core/shapes';

export const featureFlag = record({
  slug: text,
  name: text,
  beta: optional(flag),
  data: optional(index(anything)),
  active: flag,
  /** The side of an experiment that the member is on. */
  variant: optional(text),
  selfOptIn: optional(flag),
});

export interface FeatureFlag extends TypeOf<typeof featureFlag> {}
