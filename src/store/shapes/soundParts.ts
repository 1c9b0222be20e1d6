import {
  anything,
  type Fields,
  flag,
  index,
  isRecord,
  list,
  number,
  optional,
  record,
  text,
} from '@/core/shapes';
import type { FeatureFlag } from '../records/features';
import type { User } from '../records/user';
import type { VisitedBrand } from '../visitsSlice';
import { cashFields } from './cash';
import { catalogCache } from './catalog';
import { geolocationFields } from './geolocation';
import { historyFields } from './history';
import { settingsFields } from './settings';
import { userFields } from './user';
import { walletFields } from './wallet';

const featureFlag = record<FeatureFlag>({
  slug: text,
  name: text,
  beta: optional(flag),
  data: optional(index(anything)),
  active: flag,
  variant: optional(text),
  selfOptIn: optional(flag),
});

const visitedBrand = record<VisitedBrand>({ brand: text, visits: number });

/** Of a saved slice, the fields that have their shape. The others start from their initial values. */
const soundFields =
  <Slice>(fields: Fields<Slice>) =>
  (saved: unknown): Partial<Slice> => {
    const sound: Partial<Slice> = {};
    if (!isRecord(saved)) return sound;
    for (const name in fields) {
      const value = saved[name];
      if (value !== undefined && fields[name](value)) sound[name] = value;
    }
    return sound;
  };

/** Screens count on these wherever there is a token. The start brings the real ones. */
const blankMember: Omit<User, 'id' | 'token'> = {
  firstName: '',
  lastName: '',
  email: '',
  country: 'US',
  isVerified: false,
  deviceTokens: [],
  paymentMethods: [],
  addresses: [],
  dietaryRestrictions: [],
};

/** What can be believed of each saved slice. */
export const soundParts = {
  user(saved: unknown) {
    const user = soundFields<User>(userFields)(saved);
    return user.token ? { ...blankMember, ...user } : {};
  },
  cash: soundFields(cashFields),
  visits: soundFields({ brands: index(visitedBrand) }),
  settings: soundFields(settingsFields),
  geolocation: soundFields(geolocationFields),
  // All or nothing: an empty catalog is downloaded at once, while a part would pass for fresh.
  brands: (saved: unknown) => (catalogCache(saved) ? saved : {}),
  wallet: soundFields(walletFields),
  history: soundFields(historyFields),
  features: soundFields({ flags: list(featureFlag) }),
  recommendations: soundFields({ recommendedLocationIds: list(number) }),
};
