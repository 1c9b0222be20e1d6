export type FeatureFlag = {
  slug: string;
  name: string;
  beta?: boolean;
  data?: Record<string, unknown>;
  active: boolean;
  /** The side of an experiment that the member is on. */
  variant?: string;
  selfOptIn?: boolean;
};
