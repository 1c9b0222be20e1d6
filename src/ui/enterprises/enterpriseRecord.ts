import { textOf } from '@/core/wire';
import { device } from '@/platform/system/device';

const isNumber = (value: unknown): value is number => typeof value === 'number';
const isText = (value: unknown): value is string => typeof value === 'string';
const isTextOrNull = (value: unknown): value is string | null => value === null || isText(value);
const isNumberList = (value: unknown): value is number[] =>
  Array.isArray(value) && value.every(isNumber);
const isTextList = (value: unknown): value is string[] =>
  Array.isArray(value) && value.every(isText);

/** What each field must hold, for the record to be believed. */
const fields = {
  id: isNumber,
  app_id: isText,
  domain: isText,
  name: isText,
  app_store_url: isText,
  play_store_url: isText,
  exclude_brand_ids: isNumberList,
  required_email_ending: isTextList,
  required_email_display: isTextList,
  app_themes: isTextOrNull,
  primary_color: isTextOrNull,
  accent_color: isTextOrNull,
  primary_action_color: isTextOrNull,
  primary_action_text_color: isTextOrNull,
  secondary_action_color: isTextOrNull,
  secondary_action_text_color: isTextOrNull,
  discount_percent: isNumber,
  created_at: isText,
  updated_at: isText,
  deleted_at: isTextOrNull,
  bundle_ids: isTextList,
  enterprise_features: Array.isArray,
};

type Checked<Guard> = Guard extends (value: unknown) => value is infer Value ? Value : never;

/** An edition of the app, as the server describes it. */
export type EnterpriseRecord = {
  [Field in keyof typeof fields]: Checked<(typeof fields)[Field]>;
} & {
  knowledge_base_url?: unknown;
  terms_url?: unknown;
  privacy_url?: unknown;
  incentive_notice_url?: unknown;
  support_url?: unknown;
  policies_url?: unknown;
  support_email?: unknown;
};

export type EnterprisesReply = { enterprises: EnterpriseRecord[] };

/** One record that doesn't fit makes the whole reply doubtful. */
export function isEnterprisesReply(reply: unknown): reply is EnterprisesReply {
  const records = (reply as Partial<EnterprisesReply> | null)?.enterprises;
  return Array.isArray(records) && records.every(isEnterpriseRecord);
}

const isEnterpriseRecord = (record?: Record<string, unknown> | null) =>
  Object.entries(fields).every(([name, fits]) => fits(record?.[name]));

export const transformEnterprise = (record: EnterpriseRecord) => ({
  id: record.id,
  appId: record.app_id,
  domain: record.domain,
  name: record.name,
  appStoreUrl: device.platformName === 'ios' ? record.app_store_url : record.play_store_url,
  excludedBrandIds: record.exclude_brand_ids,
  requiredEmailEnding: record.required_email_ending,
  requiredEmailDisplay: record.required_email_display,
  /** Comma-separated. */
  appThemes: record.app_themes ?? 'light,dark',
  primaryColor: record.primary_color,
  accentColor: record.accent_color,
  primaryActionColor: record.primary_action_color,
  primaryActionTextColor: record.primary_action_text_color,
  secondaryActionColor: record.secondary_action_color,
  secondaryActionTextColor: record.secondary_action_text_color,
  knowledgeBaseUrl: textOf(record.knowledge_base_url),
  termsUrl: textOf(record.terms_url),
  privacyUrl: textOf(record.privacy_url),
  incentiveNoticeUrl: textOf(record.incentive_notice_url),
  supportUrl: textOf(record.support_url),
  policiesUrl: textOf(record.policies_url),
  supportEmail: textOf(record.support_email),
  /** A fraction: 0.2 is 20 %. */
  discountPercent: record.discount_percent,
  createdAt: record.created_at,
  updatedAt: record.updated_at,
  deletedAt: record.deleted_at,
  bundleIds: record.bundle_ids,
  enterpriseFeatures: record.enterprise_features,
});

export type Enterprise = ReturnType<typeof transformEnterprise>;
