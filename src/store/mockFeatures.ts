import type { FeaturesState } from './featuresSlice';
import type { UserState } from './userSlice';

/** For tests: a member for whom the server's flags count. */
export const MOCK_USER: UserState = { country: 'US' };

/** For tests: flags that are on or off, or on with a variant. */
export const createMockFeatureFlags = (flags: Record<string, boolean | string>): FeaturesState => ({
  flags: Object.entries(flags).map(([slug, value]) => ({
    slug,
    name: slug,
    active: value !== false,
    ...(typeof value === 'string' && { variant: value }),
  })),
});
