import { choice, type Fields, flag, number, optional, record, text } from '@/core/shapes';
import type { DeepLinkCache, SettingsState, UpdateSettings } from '../settingsSlice';

const deepLinkCache = record<DeepLinkCache>({ uri: text, lastUpdatedAt: number });

const updateSettings = record<UpdateSettings>({
  currentVersion: text,
  targetVersion: text,
  updateMessage: text,
  required: flag,
  lastDismissedAt: number,
});

export const settingsFields: Fields<SettingsState> = {
  theme: choice('system', 'light', 'dark', 'classic'),
  showDrawerIndicator: flag,
  reviewPromptCount: number,
  lastReviewPrompt: number,
  termsVersion: number,
  successfulPaymentCount: number,
  updateSettings: updateSettings,
  country: optional(text),
  distanceUnit: choice('miles', 'kilometers'),
  endpoint: optional(text),
  deepLink: optional(deepLinkCache),
  notificationsSettings: optional(record({ enabled: flag, lastRequestedAt: number })),
  locationSettings: optional(record({ enabled: flag })),
  reviewPromptEnabled: optional(flag),
  debugMapArea: optional(flag),
};
