/*
 * Decides how guests pay and order at a place, and shapes that into the location's config reply.
 * kindOf settles on a kind from the record and the brand, providers holds a template for each
 * kind, and providerOf adds what belongs to the location. paymentSetupOf joins this with the
 * online ordering settings and derives the checkout, order and tip fields from the resulting
 * provider.
 */
import type { LocationConfigReply } from '@/payment/bill/locationConfig';
import type { ProviderRecord } from '@/payment/bill/paymentProvider';
import { createRandom } from '../random';
import type { Place } from './city';
import { orderingHoursOf, PREP_TIME, takesOrdersInApp } from './ordering/orderingHours';

/**
 * Shared by the register and the kinds spread from it. The prefixes kind replaces the prompt,
 * prefill and placeholder and keeps the rest, such as the limit of 6 characters.
 */
const checkNumber: ProviderRecord['ticket_number'] = {
  position: 'top',
  label: 'Check Number',
  prompt_text: 'It stands at the top of your bill, after *CHECK*.',
  placeholder: '417',
  prefill: null,
  numeric: true,
  max_length: 6,
};

/**
 * The base of the integrated kinds. Its type, POS, is what paymentSetupOf tests, so a kind that
 * changes it would get a staff list and the other tip presets.
 */
const register: ProviderRecord = {
  name: 'tableside',
  type: 'POS',
  sub_type: 'table_ticket',
  enable_split_payment: true,
  check_out_priority: ['ticket_number'],
  pos_help_ids: [1, 2, 3],
  ticket_prefixes: null,
  ticket_number: checkNumber,
  autograt: null,
};

const typed: ProviderRecord = { name: 'manual', type: 'legacy', pos_help_ids: null };
/**
 * The type none turns off both checkout and its tipping in paymentSetupOf.
 */
const unsupported: ProviderRecord = { name: 'paper', type: 'none', sub_type: null };

/** How a member gets at their bill. */
const providers = {
  table: register,
  prefixes: {
    ...register,
    enable_split_payment: null,
    ticket_prefixes: ['12', '45'],
    ticket_number: {
      ...checkNumber,
      prompt_text: 'It stands at the top of your bill and begins with *12*.',
      prefill: '12',
      placeholder: '12417',
    },
  },
  counter: { ...register, name: 'counter', sub_type: 'counter_open', enable_split_payment: false },
  'code on the bill': { ...register, name: 'handheld', supports_ticket_scan: true },
  'code on the phone': {
    ...register,
    name: 'kiosk',
    supports_phone_scan: true,
    check_out_priority: ['qr_code', 'ticket_number'],
  },
  typed,
  'typed, with gratuity': {
    ...typed,
    autograt: { enabled: true, optional: false, calculate: true, taxed: false, percent: 0.18 },
  },
  'typed, with hidden gratuity': {
    ...typed,
    autograt: {
      enabled: true,
      optional: true,
      calculate: true,
      taxed: true,
      tax_percent: '0.1',
      percent: '0.18',
      party_size: 6,
    },
  },
  unsupported,
  'unsupported, with notice': unsupported,
} satisfies Record<string, ProviderRecord>;

/**
 * Because providers is checked with satisfies and not annotated, its keys stay literal, and a
 * misspelled kind in the tables below fails to compile.
 */
type Kind = keyof typeof providers;

const knownKinds: Record<string, Kind> = {
  'osteria-lucia': 'table',
  'blue-heron': 'table',
  'velvet-room': 'table',
  'rail-yard-brewing': 'table',
  'juniper-and-rye': 'prefixes',
  'ember-pizza': 'counter',
  'sushi-koyo': 'code on the bill',
  'noodle-republic': 'code on the phone',
  'golden-pagoda': 'typed',
  'casa-marisol': 'typed, with gratuity',
  'baan-basil': 'typed, with hidden gratuity',
  'fern-and-fork': 'unsupported',
  'smoke-bbq': 'unsupported, with notice',
};

/**
 * Repeats serve as weights: table fills three of the six places, so an even draw gives it half of
 * the time.
 */
const usualKinds: Kind[] = ['table', 'table', 'table', 'counter', 'code on the bill', 'typed'];

/** Of the brands that are the same in every city, and show a way of paying each. */
export const isKnownRegister = ({ brand }: Place) => brand.slug in knownKinds;

/**
 * The order matters. A location without checkout gets the notice even if its brand is listed, and
 * an open tab calls for the table register before the brand is looked up. The draw for other
 * brands is seeded with the slug and not the location, so that a brand's locations agree.
 */
export function kindOf({ record, brand }: Place): Kind {
  if (!record.checkout) return 'unsupported, with notice';
  if (record.open_tab) return 'table';
  return knownKinds[brand.slug] ?? createRandom(`${brand.slug}/register`).pick(usualKinds);
}

/** What the register calls the location. */
export const externalIdOf = ({ record, brand }: Place) =>
  brand.slug === 'osteria-lucia' ? 'LUCIA' : `POS${record.id}`;

/**
 * The template is spread first, so the fields of the place win over it.
 */
export const providerOf = (place: Place): ProviderRecord => ({
  ...providers[kindOf(place)],
  default: true,
  external_id: externalIdOf(place),
  supports_open_tab: place.record.open_tab,
});

/**
 * Two entries have the same first name but for the capital, and the last has neither a first name
 * nor a location, so readers must cope with null in both.
 */
export const staffOf = ({ record }: Place) => [
  { id: 1, pin: '1101', name: 'Marco Rossi', first: 'Marco', location_id: record.id },
  { id: 2, pin: '1102', name: 'Sam Ito', first: 'Sam', location_id: record.id },
  { id: 3, pin: '1103', name: 'Sam Novak', first: 'sam', location_id: record.id },
  { id: 4, pin: '1104', name: 'Bar team', first: null, location_id: null },
];

const onlineOrderingOf = (place: Place, time: number): Partial<ProviderRecord> => ({
  default_online_ordering_connection: true,
  takeout_prep_time: PREP_TIME,
  delivery_enabled: place.record.delivery,
  online_ordering_config: { max_days_out: 3, ...orderingHoursOf(place, time) },
});

/**
 * Needed only where orders are not taken in the app. With pickup, that leaves the brand that sends
 * guests to its website; without pickup, guests are told to call.
 */
function orderRedirectOf({ record, brand }: Place) {
  return record.pickup
    ? {
        title: 'Order on our website',
        text: `${brand.name} takes its orders on its own website.`,
        button: 'Start an order',
        action: `https://${brand.slug}.example/order`,
        pass_contact: true,
      }
    : {
        title: 'Order by phone',
        text: `${brand.name} takes its orders by phone.`,
        button: 'Call now',
        action: '+12125550150',
      };
}

export function paymentSetupOf(
  place: Place,
  creditBackRate: number,
  time: number,
): LocationConfigReply {
  const { record, brand } = place;
  // Kept beside the provider because both unsupported kinds share one template: only the kind
  // tells whether the notice is shown.
  const kind = kindOf(place);
  const takesOrders = takesOrdersInApp(place);
  // Where no orders are taken, the spread of false adds nothing, and the provider goes without
  // ordering fields.
  const provider = { ...providerOf(place), ...(takesOrders && onlineOrderingOf(place, time)) };
  const isIntegrated = provider.type === 'POS';
  const hasTwoRegisters = brand.slug === 'osteria-lucia';
  // The counter template comes after the provider and so overrides its sub_type and split payment,
  // while external_id stays the same. It must give up default, or there would be two default
  // registers.
  const bar = { ...provider, ...providers.counter, name: 'bar', default: false };
  const site = `https://${brand.slug}.example`;
  return {
    employees: isIntegrated ? null : staffOf(place),
    checkout: {
      enabled: provider.type !== 'none',
      integrated: isIntegrated,
      tipping_enabled: provider.type !== 'none',
      default_provider: provider.name,
      disabled_modal:
        kind === 'unsupported, with notice'
          ? {
              title: 'Pay at the counter',
              text: `${brand.name} takes your balance as a voucher. Get one, and show it when you pay.`,
              button: 'Get a voucher',
              action: `${site}/voucher`,
              pass_contact: true,
            }
          : null,
    },
    order: {
      enabled: Boolean(record.pickup),
      integrated: takesOrders,
      tipping_enabled: true,
      default_provider: provider.name,
      redirect_modal: takesOrders ? null : orderRedirectOf(place),
    },
    current_percent_back: creditBackRate,
    providers: hasTwoRegisters ? [provider, bar] : [provider],
    tip_presets: isIntegrated ? [18, 20, 22] : [15, null, '20', 25],
    default_tip_preset: isIntegrated ? 1 : null,
    service_charge_label: brand.slug === 'blue-heron' ? 'Service Charge' : null,
  };
}
