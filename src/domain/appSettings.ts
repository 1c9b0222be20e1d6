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
