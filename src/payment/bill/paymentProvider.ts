import { entryOf, flagOf, listOf, numberOf, recordOf, required, textOf } from '@/core/wire';
import {
  type OrderSchedule,
  type OrderScheduleOverride,
  type OrderScheduleOverrideRecord,
  type OrderScheduleRecord,
  transformOrderSchedule,
  transformOrderScheduleOverride,
} from '@/domain/catalog/orderSchedule';

type TicketNumberRecord = {
  position?: string | null;
  label?: string | null;
  prompt_text?: string | null;
  placeholder?: string | null;
  input_mask?: string | null;
  prefill?: string | null;
  numeric?: boolean | null;
  capitalize?: boolean | null;
  max_length?: number | null;
  validation_regex?: string | null;
};

type AutoGratuityRecord = {
  enabled: boolean;
  optional?: boolean | null;
  calculate?: boolean | null;
  taxed?: boolean | null;
  tax_percent?: number | string | null;
  percent?: number | string | null;
  party_size?: number | null;
};

export type ProviderRecord = {
  name: string;
  type: string;
  sub_type?: string | null;
  default?: boolean | null;
  enable_split_payment?: boolean | null;
  supports_ticket_scan?: boolean | null;
  supports_open_tab?: boolean | null;
  supports_phone_scan?: boolean | null;
  check_out_priority?: string[] | null;
  pos_help_ids?: (number | string)[] | null;
  external_id?: string | number | null;
  ticket_prefixes?: (string | number)[] | null;
  ticket_number?: TicketNumberRecord | null;
  autograt?: AutoGratuityRecord | null;
  default_online_ordering_connection?: boolean | null;
  takeout_prep_time?: number | null;
  delivery_enabled?: boolean | null;
  online_ordering_config?: {
    max_days_out?: number | null;
    schedules?: OrderScheduleRecord[] | null;
    overrides?: OrderScheduleOverrideRecord[] | null;
  } | null;
};

/** How the check number is asked for. */
export type TicketNumberRules = {
  position?: string;
  label?: string;
  promptText?: string;
  placeholder?: string;
  inputMask?: string;
  prefill?: string;
  numeric: boolean;
  capitalize: boolean;
  maxLength?: number;
  validationRegex?: string;
};

/** The gratuity that a typed amount includes. Its rates are fractions: 0.18 is 18 percent. */
export type AutoGratuity = {
  enabled: boolean;
  /** Only when this is false does the gratuity show from the start. */
  optional?: boolean;
  calculate: boolean;
  taxed: boolean;
  taxPercent?: number;
  percent?: number;
  partySize?: number;
};

/** Fractions: 0.18 is 18 percent. */
export type TipPresets = { presets: number[]; defaultPreset?: number };

type OnlineOrderConfig = {
  /** Minutes. */
  prepTime?: number;
  deliveryEnabled: boolean;
  maxDaysOut?: number;
  schedules: OrderSchedule[];
  overrides: OrderScheduleOverride[];
};

/** One connection of a location to its point of sale. */
export type PaymentProvider = {
  /** The slug by which a pay link names the connection. */
  name: string;
  /** "POS", "legacy" (the member types the amount) or another. */
  type: string;
  /** Of a "POS": "table_ticket", "counter_open" or another. */
  subType?: string;
  default: boolean;
  isSplitEnabled: boolean;
  supportsOnlineOrdering: boolean;
  /** The phone can scan a code on the bill. */
  supportsTicketScan: boolean;
  supportsOpenTab: boolean;
  /** The terminal can scan a code on the phone. */
  supportsPhoneScan: boolean;
  /** The ways of finding the bill, the preferred one first. */
  checkOutPriority: string[];
  onlineOrderConfig?: OnlineOrderConfig;
  posHelpIds: number[];
  /** What the point of sale calls the location. */
  externalId?: string;
  /** The known starts of check numbers. */
  prefixes: string[];
  /** The one that stands in the texts of `ticket`. */
  prefixToReplace?: string;
  ticket?: TicketNumberRules;
  tips: TipPresets;
  autograt?: AutoGratuity;
};

export function toPaymentProvider(record: ProviderRecord, tips: TipPresets): PaymentProvider {
  const ordering = recordOf(required(recordOf(record)).online_ordering_config);
  const prefixes = listOf(record.ticket_prefixes, textOf);
  return {
    name: textOf(record.name) ?? '',
    type: textOf(record.type) ?? '',
    subType: textOf(record.sub_type),
    default: flagOf(record.default),
    isSplitEnabled: flagOf(record.enable_split_payment),
    supportsOnlineOrdering: Boolean(record.default_online_ordering_connection && ordering),
    supportsTicketScan: flagOf(record.supports_ticket_scan),
    supportsOpenTab: flagOf(record.supports_open_tab),
    supportsPhoneScan: flagOf(record.supports_phone_scan),
    checkOutPriority: listOf(record.check_out_priority, textOf),
    onlineOrderConfig: ordering && {
      prepTime: numberOf(record.takeout_prep_time),
      deliveryEnabled: flagOf(record.delivery_enabled),
      maxDaysOut: numberOf(ordering.max_days_out),
      schedules: listOf(ordering.schedules, transformOrderSchedule),
      overrides: listOf(ordering.overrides, transformOrderScheduleOverride),
    },
    posHelpIds: listOf(record.pos_help_ids, numberOf),
    externalId: textOf(record.external_id),
    prefixes,
    prefixToReplace: prefixes[0],
    ticket: entryOf(recordOf(record.ticket_number), toTicketNumberRules),
    tips,
    autograt: entryOf(recordOf(record.autograt), toAutoGratuity),
  };
}

const toTicketNumberRules = (record: TicketNumberRecord): TicketNumberRules => ({
  position: textOf(record.position),
  label: textOf(record.label),
  promptText: textOf(record.prompt_text),
  placeholder: textOf(record.placeholder),
  inputMask: textOf(record.input_mask),
  prefill: textOf(record.prefill),
  numeric: flagOf(record.numeric),
  capitalize: flagOf(record.capitalize),
  maxLength: numberOf(record.max_length),
  validationRegex: textOf(record.validation_regex),
});

const toAutoGratuity = (record: AutoGratuityRecord): AutoGratuity => ({
  enabled: flagOf(record.enabled),
  optional: typeof record.optional === 'boolean' ? record.optional : undefined,
  calculate: flagOf(record.calculate),
  taxed: flagOf(record.taxed),
  taxPercent: numberOf(record.tax_percent),
  percent: numberOf(record.percent),
  partySize: numberOf(record.party_size),
});

/** The connection that a pay link names, else the location's default one. */
export function chooseProvider(providers: PaymentProvider[], slug?: string) {
  const isDefault = (provider: PaymentProvider) => provider.default;
  const named = slug ? providers.filter(({ name }) => name === slug) : [];
  return named.find(isDefault) ?? named[0] ?? providers.find(isDefault);
}
