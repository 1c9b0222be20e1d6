import type { LineItemRecord } from '@/payment/bill/billParts';
import type { TicketRecord } from '@/payment/bill/transformTicket';
import type { TransactionRecord } from '@/payment/history/transactionRecord';
import { cents, dollars } from '../books/ledger';
import { DELIVERY_STEPS, PICKUP_STEPS, steps } from '../books/orderSteps';
import type { Restaurants } from './city';
import { firstPlaceOf, giftCode, restaurantOnReceipt } from './receipts';

const MINUTE = 60_000;
const DAY = 1440;

const line = (quantity: number, name: string, price: number, modifiers?: LineItemRecord[]) => ({
  name,
  quantity,
  price,
  modifiers,
});

const byCard = (amount: number | string) => ({ type: 'overspend', label: 'Visa *4242', amount });
const byCash = (amount: number | string) => ({ type: 'balance', label: 'Savora Cash', amount });
const bonus = (amount: number) => ({ type: 'offer', label: 'Bonus', amount });

/** The bill, and the amount that was paid of it. */
function paid(code: number, lines: LineItemRecord[], tax: number) {
  const total = (items: LineItemRecord[]) =>
    items.reduce((sum, { price, quantity }) => sum + cents(price) * Number(quantity), 0);
  const subTotal = total(lines) + total(lines.flatMap(({ modifiers }) => modifiers ?? []));
  const amount = dollars(subTotal + cents(tax));
  const ticket: TicketRecord = {
    id: 40_000 + code,
    ticket_code: code,
    sub_total: dollars(subTotal),
    bill_total: amount,
    bill_amount_due: 0,
    bill_amount: amount,
    bill_house_account_amount: amount,
    bill_card_amount: 0,
    taxes: [{ tax_name: 'Sales Tax', display_amount: tax.toFixed(2) }],
    line_items: lines,
  };
  return { ticket, amount };
}

const tipped = (amount: number, employee: string | null = null) => ({
  tip: {
    amount,
    employee,
    card: { stripe_source_id: 1010, name: 'Visa *4242', expires: '09/29', brand: 'Visa' },
  },
  fee_detail: [{ fee_type: 'server_tip', label: 'Tip', amount }],
});

/** What members have behind them, or under way. Each list is newest first. */
export function createHistories(restaurants: Restaurants, time: number) {
  const at = (minutes: number) => new Date(time + minutes * MINUTE).toISOString();

  const entry = (id: number, minutes: number) => ({
    id,
    record_type: 'credit',
    enterprise_id: 1,
    created_at: at(minutes),
  });
  const cash = { title: 'Savora Cash', account_type: 'pass', account_id: 1, branding: null };
  const place = (brandSlug: string) => restaurantOnReceipt(firstPlaceOf(restaurants, brandSlug));
  const account = (brandSlug: string) => {
    const { title, group_id, branding } = place(brandSlug);
    const group = restaurants.groups.find(({ id }) => id === group_id);
    return { title, group_id, branding, account_type: group?.group_slug };
  };

  const bill = (id: number, minutes: number, brandSlug: string) => ({
    ...entry(id, minutes),
    ...place(brandSlug),
    label: 'Bill Paid',
    credit_type: 'redemption',
    transaction_type: 'debit',
  });
  const order = (id: number, minutes: number, brandSlug: string) => ({
    ...bill(id, minutes, brandSlug),
    label: 'Online Order',
    credit_type: 'order',
  });
  const customer = (firstName: string, lastName: string, phone: string) => ({
    email: `${firstName.toLowerCase()}@savora.example`,
    phone,
    firstName,
    lastName,
  });
  const ana = customer('Ana', 'Morales', '+12125550101');
  const kim = customer('Kim', 'Sato', '+12125550111');
  const pizzaDelivery = (id: number, minutes: number, finished: number, config: object) => ({
    ...order(id, minutes, 'ember-pizza'),
    ...paid(id, [line(1, 'Margherita', 18), line(1, 'Diavola', 21)], 3.46),
    payments: [byCard(42.46)],
    fee_detail: [{ fee_type: 'delivery_fee', label: 'Delivery Fee', amount: '4.99' }],
    order: { status: steps(DELIVERY_STEPS, finished), customer_data: ana },
    delivery_request: {
      config: {
        status: 'picked_up',
        delivery_address: '84 Bedford St, New York, NY 10014, United States',
        delivery_fee: '4.99',
        driver_details: { courierName: 'Theo', courierPhoneNumber: '+12125550177' },
        tracking_url: `https://couriers.example/track/${id}`,
        assigned_at: at(minutes + 5),
        picked_up_at: at(minutes + 18),
        drop_off_eta: at(minutes + 44),
        ...config,
      },
    },
  });
  const noodlePickup = (id: number, minutes: number, finished: number, details: object) => ({
    ...order(id, minutes, 'noodle-republic'),
    ...paid(id, [line(2, 'Dan Dan Noodles', 15.5), line(1, 'Smashed Cucumbers', 7)], 3.37),
    payments: [byCash('41.37')],
    order: { pickup_time: at(minutes + 35), status: steps(PICKUP_STEPS, finished), ...details },
  });
  const giftSent = (id: number, days: number, name: string, status: string) => ({
    ...entry(id, days * DAY),
    label: 'Gift Sent',
    credit_type: 'gift',
    amount: 25,
    gift: {
      id,
      name,
      message: 'Dinner is on me!',
      amount: 25,
      redemption_code: giftCode(id),
      status,
    },
  });
  const refund = (id: number, days: number, amount: number, notice: string | null) => ({
    id,
    amount,
    created_at: at(days * DAY),
    transactions: [{ credit_type: notice ? 'Card' : 'Savora Cash', amount }],
    notice,
  });
  const credited = (id: number, days: number, label: string, kind: string, amount: number) => ({
    ...entry(id, days * DAY),
    label,
    credit_type: kind,
    transaction_type: 'credit',
    amount,
  });

  const dinner = {
    ...bill(8001, -3 * DAY, 'osteria-lucia'),
    ...paid(
      388,
      [
        line(1, 'Burrata', 17),
        line(2, 'Tagliatelle al Ragù', 26, [line(1, 'Truffle', 9, [line(1, 'Extra shaved', 0)])]),
        line(3, 'Glass of Chianti', 14),
        line(1, 'Happy Hour', -6),
      ],
      10.12,
    ),
    ...tipped(22.8, 'Marco'),
    payments: [byCard('124.12')],
    subscription_credit_back: { amount: '12.35' },
  };

  return {
    firstBill: [dinner],
    toPickUp: [
      noodlePickup(9002, -20, 2, { pickup_label: 'Ready in 15 minutes', customer_data: kim }),
      dinner,
    ],
    everyKind: [
      pizzaDelivery(9001, -20, 3, {}),
      { ...giftSent(8002, -2, 'Ben', 'created'), ...cash },
      dinner,
      {
        ...bill(8003, -6 * DAY, 'blue-heron'),
        ...paid(1052, [line(12, 'Oysters', 3.5), line(2, 'Lobster Roll', 34)], 9.76),
        ...tipped(5, 'June'),
        payments: [
          { type: 'offer', label: '$15 off oysters', amount: 15 },
          { type: 'discount', label: 'Discount', amount: 0 },
          byCash(60),
          byCard(44.76),
        ],
        fee_detail: [
          { fee_type: 'gratuity', label: 'Service Charge', amount: 19.8 },
          { fee_type: 'corkage_fee', label: 'Corkage', amount: '0.00' },
          { fee_type: 'server_tip', label: 'Tip', amount: 5 },
        ],
        service_charge_label: 'Service Charge',
        total_savings: '25.00',
        includes_prepaid_bonus: true,
      },
      {
        ...credited(8004, -8, 'Credit Purchased', 'paid', 120),
        ...cash,
        payments: [byCard(100), bonus(20)],
      },
      noodlePickup(8005, -9 * DAY, 4, { pickup_label: 'Picked up', customer_data: ana }),
      {
        ...credited(8006, -11, 'Credit Refunded', 'refund', 31.5),
        ...place('casa-marisol'),
        payments: [byCash(31.5)],
      },
      {
        // The member typed its amount, so there are no lines.
        ...bill(8007, -12 * DAY, 'casa-marisol'),
        amount: '31.50',
        ticket: {},
        payments: [byCash(31.5)],
        refund_status: 2,
        refunds: [refund(8101, -11, 31.5, null)],
      },
      {
        ...bill(903, -14 * DAY, 'velvet-room'),
        ...paid(
          903,
          [
            line(2, 'Negroni', 13, [line(1, 'Top-shelf gin', 3)]),
            line(1, 'Marinated olives', 6.37),
          ],
          3.13,
        ),
        ...tipped(3),
        payments: [byCard(38.5)],
        fee_detail: [
          { fee_type: 'server_tip', label: 'Tip', amount: 3 },
          { fee_type: 'gratuity', label: 'Gratuity (20%)', amount: 7.07 },
        ],
      },
      pizzaDelivery(8008, -15 * DAY, 4, { status: 'delivered', delivered_at: at(-15 * DAY + 41) }),
      {
        ...bill(8009, -19 * DAY, 'sushi-koyo'),
        ...paid(77, [line(2, 'Omakase', 68), line(1, 'Junmai Sake', 24)], 14.2),
        ...tipped(32),
        payments: [byCard(174.2)],
        refund_status: 1,
        refunds: [refund(8102, -18, 26.13, '*A refund takes 5 to 10 days to reach your card.')],
      },
      {
        ...bill(904, -21 * DAY, 'noodle-republic'),
        ...paid(904, [line(2, 'Ramen', 16, [line(1, 'Egg', 2)])], 3.02),
        ...tipped(4),
        payments: [{ type: 'offer', label: '$5 off lunch', amount: '5.00' }, byCard(32.02)],
        total_savings: 5,
      },
      { ...giftSent(8016, -21, 'Eva', 'created'), ...account('noodle-republic') },
      { ...giftSent(8010, -24, 'Cleo', 'claimed'), ...account('osteria-lucia') },
      pizzaDelivery(8011, -30 * DAY, 2, { status: 'failed', failed_at: at(-30 * DAY + 50) }),
      { ...giftSent(8012, -33, 'Dan', 'revoked'), ...cash },
      { ...credited(8013, -40, 'Claimed Gift', 'gifted', 50), ...cash },
      {
        ...credited(8014, -52, 'Credit Purchased', 'paid', 60),
        ...account('osteria-lucia'),
        payments: [byCard(50), bonus(10)],
      },
      {
        ...credited(8015, -90, 'Credit Granted', 'promotional', 10),
        ...account('noodle-republic'),
      },
    ],
  } satisfies Record<string, TransactionRecord[]>;
}

/** The finished records of a history, over and over, each with an id of its own. */
export function longHistory<Entry extends TransactionRecord>(history: Entry[], length: number) {
  const past = history.filter(({ order }) => !order);
  const repeated = Array.from({ length: Math.ceil(length / past.length) }, () => past).flat();
  return repeated.slice(0, length).map((entry, index) => ({ ...entry, id: 1_000_000 - index }));
}
