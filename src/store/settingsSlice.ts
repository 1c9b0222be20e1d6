import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { now } from '@/core/clock';
import {
  choice,
  flag,
  number,
  optional,
  type RecordOf,
  record,
  type TypeOf,
  text,
} from '@/core/shapes';

const theme = choice('system', 'light', 'dark', 'classic');
export type ThemeSetting = TypeOf<typeof theme>;

const distanceUnit = choice('miles', 'kilometers');
export type DistanceUnit = TypeOf<typeof distanceUnit>;

const deepLink = record({ uri: text, lastUpdatedAt: number });

/** A link held back while the update prompt shows. */
type DeepLinkCache = TypeOf<typeof deepLink>;

const updateSettings = record({
  currentVersion: text,
  targetVersion: text,
  updateMessage: text,
  required: flag,
  lastDismissedAt: number,
});

type UpdateSettings = TypeOf<typeof updateSettings>;

export const settingsFields = {
  theme,
  /** The dot on the drawer's button, until the drawer has been opened once. */
  showDrawerIndicator: flag,
  reviewPromptCount: number,
  lastReviewPrompt: number,
  termsVersion: number,
  successfulPaymentCount: number,
  updateSettings,
  /** Absent after a pass without a member; readers take "US" then. */
  country: optional(text),
  distanceUnit,
  endpoint: optional(text),
  deepLink: optional(deepLink),
  notificationsSettings: optional(record({ enabled: flag, lastRequestedAt: number })),
  locationSettings: optional(record({ enabled: flag })),
  reviewPromptEnabled: optional(flag),
  debugMapArea: optional(flag),
};

export type SettingsState = RecordOf<typeof settingsFields>;

const initialState: SettingsState = {
  theme: 'system',
  showDrawerIndicator: true,
  reviewPromptCount: 0,
  lastReviewPrompt: 0,
  termsVersion: 0,
  successfulPaymentCount: 0,
  updateSettings: {
    currentVersion: '',
    targetVersion: '',
    updateMessage: '',
    required: false,
    lastDismissedAt: 0,
  },
  country: 'US',
  distanceUnit: 'miles',
};

export const settingsSlice = createSlice({
  name: 'settings',
  initialState,
  reducers: {
    setTheme(settings, { payload }: PayloadAction<ThemeSetting>) {
      settings.theme = payload;
    },
    setEndpoint(settings, { payload }: PayloadAction<string>) {
      settings.endpoint = payload;
    },
    showDrawerIndicator(settings, { payload }: PayloadAction<boolean>) {
      settings.showDrawerIndicator = payload;
    },
    setTermsVersion(settings, { payload }: PayloadAction<number>) {
      settings.termsVersion = payload;
    },
    incrementReviewPromptCount(settings, { payload: count }: PayloadAction<number>) {
      settings.reviewPromptCount += count;
      settings.lastReviewPrompt = now();
    },
    incrementPaymentCount(settings) {
      settings.successfulPaymentCount += 1;
    },
    setUpdateSettings(settings, { payload }: PayloadAction<UpdateSettings>) {
      settings.updateSettings = payload;
    },
    setDeepLinkCache(settings, { payload }: PayloadAction<DeepLinkCache | undefined>) {
      settings.deepLink = payload;
    },
    setCountry(settings, { payload }: PayloadAction<string | undefined>) {
      settings.country = payload;
    },
    setNotificationsEnabled(settings, { payload: enabled }: PayloadAction<boolean>) {
      settings.notificationsSettings = { enabled, lastRequestedAt: now() };
    },
    setLocationEnabled(settings, { payload: enabled }: PayloadAction<boolean>) {
      settings.locationSettings = { enabled };
    },
    setReviewPromptEnabled(settings, { payload }: PayloadAction<boolean>) {
      settings.reviewPromptEnabled = payload;
    },
    setDistanceUnit(settings, { payload }: PayloadAction<DistanceUnit>) {
      settings.distanceUnit = payload;
    },
    setDebugMapArea(settings, { payload }: PayloadAction<boolean>) {
      settings.debugMapArea = payload;
    },
    /** What belongs to the device rather than to the member stays, a required update included. */
    resetSettings: ({ theme, termsVersion, showDrawerIndicator, updateSettings }) => ({
      ...initialState,
      ...(updateSettings.required && { updateSettings }),
      theme,
      termsVersion,
      showDrawerIndicator,
    }),
  },
});

export const {
  setTheme,
  setEndpoint,
  showDrawerIndicator,
  setTermsVersion,
  incrementReviewPromptCount,
  incrementPaymentCount,
  setUpdateSettings,
  setDeepLinkCache,
  setCountry,
  setNotificationsEnabled,
  setLocationEnabled,
  setReviewPromptEnabled,
  setDistanceUnit,
  setDebugMapArea,
  resetSettings,
} = settingsSlice.actions;
export const settingsReducer = settingsSlice.reducer;
