import type { Context, Hono } from 'hono';
import { DateTime } from 'luxon';
import type { OrderTransactionPayload } from '@/ordering/order/orderPayload';
import type { TicketRecord } from '@/payment/bill/transformTicket';
import type { TransactionRecord } from '@/payment/history/transactionRecord';
import { dollars } from '../books/ledger';
import { toBillLines } from '../books/orderLines';
import { DELIVERY_STEPS, PICKUP_STEPS, steps } from '../books/orderSteps';
import { bookPayment } from '../books/payments';
import { Refused } from '../books/Refused';
import { placeOf, portionOf, toTicketRecord } from '../books/register';
import { soldOutIds, takeFromStock } from '../books/stock';
import type { BillCharge } from '../data/bills';
import type { Member } from '../data/members';
import { PREP_TIME, takesOrdersInApp } from '../data/ordering/orderingHours';
import { menusOf } from '../data/ordering/orderMenus';
import type { Backend } from '../state';
import { forMember } from './replies';

const deliveryFee: BillCharge = {
  type: 'delivery_fee',
  label: 'Delivery Fee',
  cents: 499,
  byCard: true,
};

/** Minutes. */
const RIDE = 18;

const invalid = (message: string, type: string) => new Refused(422, ['Uh Oh', message, type]);

/** Pricing an order, and placing it. */
export function addOrderRoutes(app: Hono, backend: Backend) {
  app.post(
    '/api/v5/pos/orders/:id/calculate',
    forMember(backend, async (c, member) => {
      const request = { ...(await c.req.json()), location_id: c.req.param('id') };
      return c.json(price(backend, member, request, 0).ticket);
    }),
  );

  app.post(
    '/api/v5/pos/orders/',
    forMember(backend, async (c, member) => {
      const request = await c.req.json<OrderTransactionPayload>();
      const { tip, transaction, is_delivery } = request;
      const [{ customer, selections }] = request.order_payload.checks;
      const order = price(backend, member, request, ++backend.state.lastId);
      const { place, portion } = order;
      if (is_delivery && !order.address)
        throw invalid('Please choose an address for your delivery.', 'param_user_address_id');
      if (!Object.values(customer).every(Boolean))
        throw invalid('Please complete your contact details.', 'param_customer');
      const soldOut = soldOutIds(backend, place, selections);
      if (soldOut.length > 0) return refuseSoldOut(c, soldOut);

      const entry = bookPayment(
        backend,
        member,
        {
          place,
          orderType: is_delivery ? 'delivery' : 'takeout',
          byAccount: portion.byAccount,
          cardCharges: portion.charges,
          tip: tip.amount,
          cardId: transaction.charge_stripe_source_id ?? tip.stripe_source_id,
          offerClaimId: transaction.offer_claim_id,
          withoutBalance: transaction.force_overspend,
          withDiscount: transaction.as_discount,
          presentedRate: request.presented_rate,
          ticket: order.ticket,
        },
        { label: 'Online Order', credit_type: 'order', ...progressOf(order, customer) },
      );
      takeFromStock(backend, place, selections);
      return c.json(entry);
    }),
  );
}

/** The tip is no part of the ticket: the app adds it to what it shows, and the books to the card. */
function price(backend: Backend, member: Member, request: OrderTransactionPayload, id: number) {
  const { order_payload, tip, is_delivery, delivery } = request;
  const [{ selections }] = order_payload.checks;
  const place = placeOf(backend, request.location_id);
  if (!takesOrdersInApp(place) || (is_delivery && !place.record.delivery))
    throw invalid('This restaurant takes no such orders.', 'online_ordering_unavailable');
  if (selections.length === 0) throw invalid('Your order is empty.', 'param_selections');
  if (!(Number.isInteger(tip.amount) && tip.amount >= 0))
    throw invalid('We could not read your tip.', 'param_tip');

  const zone = place.city.timezone;
  const present = DateTime.fromMillis(backend.now(), { zone });
  const { promisedDate } = order_payload;
  const promised = promisedDate ? DateTime.fromISO(promisedDate, { zone }) : undefined;
  const readyAt = promised ?? present.plus({ minutes: PREP_TIME });
  const address = is_delivery
    ? member.addresses.find((one) => one.id === delivery.user_address_id)
    : undefined;

  const bill = {
    id,
    locationId: place.record.id,
    number: String(id % 1000),
    lines: toBillLines(menusOf(place, backend.state.menuLengths), selections, promised ?? present),
    charges: address ? [deliveryFee] : [],
  };
  const ticket: TicketRecord = {
    ...toTicketRecord(backend, member, bill),
    delivery: address && {
      delivery_fee: dollars(deliveryFee.cents),
      drop_off_eta: readyAt.plus({ minutes: RIDE }).toUTC().toISO(),
    },
  };
  const day = readyAt.hasSame(present, 'day') ? '' : 'EEEE, MMM d ';
  const pickup_label = readyAt.toFormat(`'Ready' ${day}'at' h:mm a`);
  return { place, address, readyAt, pickup_label, ticket, portion: portionOf(bill) };
}

/** The order's way to the member, at its first step. */
function progressOf(
  { address, readyAt, pickup_label, ticket }: ReturnType<typeof price>,
  customer_data: OrderTransactionPayload['order_payload']['checks'][0]['customer'],
): Partial<TransactionRecord> {
  if (!address) {
    const pickup = { pickup_time: readyAt.toUTC().toISO(), pickup_label };
    return { order: { ...pickup, status: steps(PICKUP_STEPS, 1), customer_data } };
  }
  const { address_line1, city, state, postal_code } = address;
  return {
    order: { status: steps(DELIVERY_STEPS, 1), customer_data },
    delivery_request: {
      config: {
        ...ticket.delivery,
        status: 'created',
        delivery_address: `${address_line1}, ${city}, ${state} ${postal_code}, United States`,
        tracking_url: `https://couriers.example/track/${ticket.id}`,
      },
    },
  };
}

function refuseSoldOut(c: Context, unavailable_ids: string[]) {
  const error = {
    headline: 'Sold out',
    message: 'The kitchen has just run out of something in your order.',
    error_type: 'online_ordering_unavailable_item',
    log: { info: { unavailable_ids } },
  };
  return c.json({ errors: [error] }, 422);
}
