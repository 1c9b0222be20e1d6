import { entryOf, flagOf, idOf, listOf, numberOf, recordOf, required, textOf } from '@/core/wire';
import {
  type PaymentProvider,
  type ProviderRecord,
  type TipPresets,
  toPaymentProvider,
} from './paymentProvider';

type EmployeeRecord = {
  id: number;
  pin: string | number;
  name?: string | null;
  first?: string | null;
  /** Absent for staff of the whole group. */
  location_id?: number | null;
};

type NoticeRecord = {
  title?: string | null;
  text?: string | null;
  button?: string | null;
  action?: string | null;
  pass_contact?: boolean | null;
};

type ServiceRecord = {
  enabled: boolean;
  integrated?: boolean | null;
  tipping_enabled?: boolean | null;
  default_provider?: string | null;
};

/** GET /api/v6/app/locations/:id/payment */
export type LocationConfigReply = {
  employees?: EmployeeRecord[] | null;
  checkout?: (ServiceRecord & { disabled_modal?: NoticeRecord | null }) | null;
  order?: (ServiceRecord & { redirect_modal?: NoticeRecord | null }) | null;
  current_percent_back?: number | string | null;
  providers?: ProviderRecord[] | null;
  /** Whole percents. */
  tip_presets?: (number | string | null)[] | null;
  /** A position among the presets that aren't empty. */
  default_tip_preset?: number | null;
  service_charge_label?: string | null;
};

/** A payment sends the pin to credit its tip. */
export type Employee = { id: number; pin: string; label: string };
type EmployeeOption = { label: string; value: Employee };
type Employees = { location: EmployeeOption[]; group: EmployeeOption[]; count: number };

/** What the member reads where the app can't pay or order. */
export type ServiceNotice = {
  title?: string;
  text?: string;
  button?: string;
  /** A phone number, an address, or "none". */
  action?: string;
  /** The address gets the member's name and e-mail. */
  passContact: boolean;
};

type Service = {
  enabled: boolean;
  /** It runs through the point of sale. */
  integrated: boolean;
  tippingEnabled: boolean;
  defaultProvider?: string;
};

/** How bills are paid and orders are taken at one location. */
export type LocationRedemptionConfig = {
  employees?: Employees;
  checkout?: Service & { disabledModal?: ServiceNotice };
  order?: Service & { redirectModal?: ServiceNotice };
  /** The credit-back rate in force: 0.1 is 10 percent. */
  currentPercentBack?: number;
  providers: PaymentProvider[];
  /** The location's word for its service charge. */
  serviceChargeLabel?: string;
};

export function toLocationConfig(reply: LocationConfigReply): LocationRedemptionConfig {
  const tips = toTipPresets(required(recordOf(reply)));
  return {
    employees: toEmployees(reply.employees),
    checkout: entryOf(recordOf(reply.checkout), (checkout) => ({
      ...toService(checkout),
      disabledModal: entryOf(recordOf(checkout.disabled_modal), toNotice),
    })),
    order: entryOf(recordOf(reply.order), (order) => ({
      ...toService(order),
      redirectModal: entryOf(recordOf(order.redirect_modal), toNotice),
    })),
    currentPercentBack: numberOf(reply.current_percent_back),
    providers: listOf(reply.providers, (provider) => toPaymentProvider(provider, tips)),
    serviceChargeLabel: textOf(reply.service_charge_label),
  };
}

function toTipPresets({ tip_presets, default_tip_preset }: LocationConfigReply): TipPresets {
  const presets = listOf(tip_presets, numberOf).map((whole) => whole / 100);
  return { presets, defaultPreset: presets[numberOf(default_tip_preset) ?? 1] };
}

/** Staff go by their first names, unless two share one. */
function toEmployees(records: LocationConfigReply['employees']): Employees | undefined {
  const staff = listOf(records, (record) => ({
    id: idOf(record.id),
    pin: textOf(record.pin) ?? '',
    first: textOf(record.first) || textOf(record.name) || '',
    name: textOf(record.name),
    isOfLocation: Boolean(record.location_id),
  }));
  if (staff.length === 0) return undefined;

  const employees: Employees = { location: [], group: [], count: staff.length };
  for (const { id, pin, first, name, isOfLocation } of staff) {
    const namesakes = staff.filter((other) => other.first.toLowerCase() === first.toLowerCase());
    const label = (namesakes.length > 1 && name) || first;
    employees[isOfLocation ? 'location' : 'group'].push({ label, value: { id, pin, label } });
  }
  return employees;
}

const toService = (record: ServiceRecord): Service => ({
  enabled: flagOf(record.enabled),
  integrated: flagOf(record.integrated),
  tippingEnabled: flagOf(record.tipping_enabled),
  defaultProvider: textOf(record.default_provider),
});

const toNotice = (record: NoticeRecord): ServiceNotice => ({
  title: textOf(record.title),
  text: textOf(record.text),
  button: textOf(record.button),
  action: textOf(record.action),
  passContact: flagOf(record.pass_contact),
});
