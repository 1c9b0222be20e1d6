import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { now } from '@/core/clock';

export type ThemeSetting = 'system' | 'light' | 'dark' | 'classic';
export type DistanceUnit = 'miles' | 'kilometers';

/** A link held back while the update prompt shows. */
export type DeepLinkCache = { uri: string; lastUpdatedAt: number };

export type UpdateSettings = {
  currentVersion: string;
  targetVersion: string;
  updateMessage: string;
  required: boolean;
  lastDismissedAt: number;
};

export type SettingsState = {
  theme: ThemeSetting;
  /** The dot on the drawer's button, until the drawer has been opened once. */
  showDrawerIndicator: boolean;
  reviewPromptCount: number;
  lastReviewPrompt: number;
  termsVersion: number;
  successfulPaymentCount: number;
  updateSettings: UpdateSettings;
  /** Absent after a pass without a member; readers take "US" then. */
  country?: string;
  distanceUnit: DistanceUnit;
  endpoint?: string;
  deepLink?: DeepLinkCache;
  notificationsSettings?: { enabled: boolean; lastRequestedAt: number };
  locationSettings?: { enabled: boolean };
  reviewPromptEnabled?: boolean;
  debugMapArea?: boolean;
};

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
