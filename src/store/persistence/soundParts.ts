import { type Fields, isRecord, type RecordOf } from '@/core/shapes';
import { cashFields } from '../cashSlice';
import { featuresFields } from '../featuresSlice';
import { geolocationFields } from '../geolocationSlice';
import { historyFields } from '../historySlice';
import { recommendationsFields } from '../recommendationsSlice';
import { catalogCache } from '../records/catalog';
import { type User, userFields } from '../records/user';
import { settingsFields } from '../settingsSlice';
import { visitsFields } from '../visitsSlice';
import { walletFields } from '../walletSlice';

/** Of a saved slice, the fields that have their shape. The others start from their initial values. */
const soundFields =
  <Known extends Fields>(fields: Known) =>
  (saved: unknown) => {
    const sound: Record<string, unknown> = {};
    for (const [name, fits] of Object.entries(fields)) {
      const value = isRecord(saved) ? saved[name] : undefined;
      if (value !== undefined && fits(value)) sound[name] = value;
    }
    return sound as Partial<RecordOf<Known>>;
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
    const user = soundFields(userFields)(saved);
    return user.token ? { ...blankMember, ...user } : {};
  },
  cash: soundFields(cashFields),
  visits: soundFields(visitsFields),
  settings: soundFields(settingsFields),
  geolocation: soundFields(geolocationFields),
  // All or nothing: an empty catalog is downloaded at once, while a part would pass for fresh.
  brands: (saved: unknown) => (catalogCache(saved) ? saved : {}),
  wallet: soundFields(walletFields),
  history: soundFields(historyFields),
  features: soundFields(featuresFields),
  recommendations: soundFields(recommendationsFields),
};
