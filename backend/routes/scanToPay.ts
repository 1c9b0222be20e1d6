import type { Context, Hono } from 'hono';
import type {
  ScanToPayCreated,
  ScanToPayRecord,
  ScanToPayStatus,
} from '@/payment/scanToPay/scanToPayCalls';
import { modeOf, toHeldBillRecord } from '../books/heldBills';
import { booksOf } from '../books/ledger';
import { Refused } from '../books/Refused';
import { placeOf } from '../books/register';
import type { Member } from '../data/members';
import { providerOf } from '../data/paymentSetups';
import { guidOf, type Scan } from '../data/tabs';
import type { Backend } from '../state';
import { forMember, found } from './replies';

const PATH = '/api/v5/pos/scan_to_pay';

const scanOf = (c: Context, { scans }: Member) =>
  found(scans.find(({ guid }) => guid === c.req.query('guid')));

function toScanRecord(scan: Scan, { ledger }: Member): ScanToPayRecord {
  const record = {
    ...toHeldBillRecord(scan),
    status: scan.status,
    payment_mode: scan.mode ?? null,
  };
  const entry = ledger.history.find(({ id }) => id === scan.id);
  if (!entry) return record;
  const offer = entry.payments?.find(({ type }) => type === 'offer');
  return {
    ...record,
    amount: Number(entry.amount).toFixed(2),
    payments: entry.payments,
    fee_detail: entry.fee_detail,
    total_savings: entry.total_savings,
    applied_offer: offer ? { name: offer.label } : null,
    refunds: [],
  };
}

/** The member's side of a code on the phone. The register's is in `staff.ts`. */
export function addScanToPayRoutes(app: Hono, backend: Backend) {
  function scanningPlace(c: Context) {
    const place = placeOf(backend, c.req.query('project_location_id'));
    const { name, supports_phone_scan } = providerOf(place);
    if (supports_phone_scan && name === c.req.query('provider_name')) return place;
    throw new Refused(422, ['Uh Oh', 'This register can’t scan a phone.', 'param_provider']);
  }

  // Whether the card is good comes out at the register.
  const cardIdOf = (c: Context) => Number(c.req.query('stripe_source_id')) || undefined;

  app.post(
    PATH,
    forMember(backend, (c, member) => {
      const id = booksOf(backend, member).nextId();
      const scan: Scan = {
        id,
        guid: guidOf(id),
        number: String(id % 1000),
        status: 'created',
        locationId: scanningPlace(c).record.id,
        cardId: cardIdOf(c),
        mode: modeOf(c.req.query('payment_mode')),
        lines: [],
        errors: [],
        createdAt: new Date(backend.now()).toISOString(),
      };
      member.scans.unshift(scan);
      return c.json({ guid: scan.guid } satisfies ScanToPayCreated);
    }),
  );

  app.get(
    PATH,
    forMember(backend, (c, member) => {
      const scan = scanOf(c, member);
      const transaction = toScanRecord(scan, member);
      return c.json({ transaction, errors: scan.errors } satisfies ScanToPayStatus);
    }),
  );

  app.patch(
    PATH,
    forMember(backend, (c, member) => {
      scanningPlace(c);
      const scan = scanOf(c, member);
      if (scan.status === 'settled')
        throw new Refused(422, [
          'Bill closed',
          'This bill has been paid already.',
          'ticket_closed',
        ]);
      scan.mode = modeOf(c.req.query('payment_mode')) ?? scan.mode;
      scan.cardId = cardIdOf(c) ?? scan.cardId;
      return c.json({});
    }),
  );
}
