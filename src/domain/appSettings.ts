import { SavoraAPI } from '@/core/api/SavoraAPI';
import { numberOf, recordOf, textOf } from '@/core/wire';
import { device } from '@/platform/system/device';
import { setReviewPromptEnabled, setTermsVersion, setUpdateSettings } from '@/store/settingsSlice';
import { type AppThunk, store } from '@/store/store';

/** GET /api/v4/app_settings, and part of each heartbeat's reply. */
export type AppSettingsPayload = {
  min_ios_version?: string | null;
  min_android_version?: string | null;
  current_ios_version?: string | null;
  current_android_version?: string | null;
  ios_required_update_message?: string | null;
  android_required_update_message?: string | null;
  ios_optional_update_message?: string | null;
  android_optional_update_message?: string | null;
  /** On only for the text "true" with its quotes. */
  enable_review_prompt?: unknown;
  terms_version?: number | null;
  /** In a heartbeat's reply: a catalog built before this time is out of date once it has come. */
  cache_invalid_before?: string | null;
};

/** For members who are signed out: a heartbeat brings the settings to all others. */
export async function getAppSettings(): Promise<void> {
  try {
    const { data } = await SavoraAPI().get<AppSettingsPayload>('/api/v4/app_settings');
    if (recordOf(data)) store.dispatch(updateAppSettings(data));
  } catch {
    // The settings stay as they are.
  }
}

/** Writes what differs from the stored settings, and nothing else. */
export const updateAppSettings =
  (payload: AppSettingsPayload): AppThunk =>
  (dispatch, getState) => {
    const { reviewPromptEnabled, termsVersion, updateSettings } = getState().settings;
    const { platformName: platform, version } = device;

    const isReviewEnabled = payload.enable_review_prompt === '"true"';
    if (isReviewEnabled !== reviewPromptEnabled) dispatch(setReviewPromptEnabled(isReviewEnabled));

    const terms = numberOf(payload.terms_version) ?? 0;
    if (terms !== termsVersion) dispatch(setTermsVersion(terms));

    const required = isVersionNewer(textOf(payload[`min_${platform}_version`]), version);
    const targetVersion = textOf(payload[`current_${platform}_version`]) ?? '';
    const updateMessage =
      textOf(payload[`${platform}_${required ? 'required' : 'optional'}_update_message`]) ?? '';
    const hasChanged =
      required !== updateSettings.required ||
      targetVersion !== updateSettings.targetVersion ||
      updateMessage !== updateSettings.updateMessage;
    if (hasChanged)
      dispatch(
        setUpdateSettings({
          currentVersion: version,
          targetVersion,
          updateMessage,
          required,
          // A new update is offered again, even to a member who declined the one before.
          lastDismissedAt: 0,
        }),
      );
  };

// major.minor.patch, then marks of a release candidate, then marks of a build, which count for nothing
const semanticVersion = /^(\d+)\.(\d+)\.(\d+)(?:-([\w.-]+))?(?:\+[\w.-]+)?$/;

/** Whether a is a later version than b. False when either isn't a semantic version. */
export const isVersionNewer = (a?: string | null, b?: string | null): boolean =>
  compareVersions(a, b) > 0;

/** Whether a is as late a version as b, or later. */
export const isVersionEqual = (a?: string | null, b?: string | null): boolean =>
  compareVersions(a, b) >= 0;

function compareVersions(a?: string | null, b?: string | null): number {
  const [one, other] = [a, b].map((version) => semanticVersion.exec(version ?? ''));
  if (!one || !other) return Number.NaN;
  for (const part of [1, 2, 3]) {
    const difference = Number(one[part]) - Number(other[part]);
    if (difference) return difference;
  }
  const [candidate, otherCandidate] = [one[4], other[4]];
  if (candidate === otherCandidate) return 0;
  // A candidate comes before its release.
  if (!candidate || !otherCandidate) return candidate ? -1 : 1;
  return candidate.localeCompare(otherCandidate, 'en', { numeric: true });
}
