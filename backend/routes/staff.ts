import { Hono } from 'hono';
import { type TabStatus, tabStatuses } from '@/store/records/transaction';
import { settle } from '../books/heldBills';
import { finishNextStep, nextStepOf } from '../books/orderSteps';
import { Refused } from '../books/Refused';
import { markPaid, openBill, placeOf, portionOf } from '../books/register';
import type { BillCharge, Line } from '../data/bills';
import type { Member } from '../data/members';
import { type HeldBill, roundOfDrinks, type Scan, type Tab } from '../data/tabs';
import type { Backend } from '../state';
import { found } from './replies';

/** What is rung up. Amounts are cents; lines and charges are added to those on the bill. */
type Entry = { lines?: Line[]; charges?: BillCharge[]; tip?: number };

export type TabMove = Entry & { status?: TabStatus; errors?: Tab['errors'] };

export type ScanMove = Entry & { status?: 'open' | 'settled'; error?: string };

/** What other guests pay of a bill. Without an amount: all that is due. */
export type BillMove = { cents?: number };

/** An order takes its next step, unless the courier gives up. */
export type OrderMove = { hasFailed?: boolean };

/** What the staff do with a bill, and with a member's tab, code or order. */
export function staffRoutes(backend: Backend) {
  function findUnpaid<Held extends Tab | Scan>(find: (member: Member) => Held | undefined) {
    const member = found(Object.values(backend.state.members).find(find));
    const bill = found(find(member));
    if (bill.status !== 'settled') return { member, bill };
    throw new Refused(409, ['Bill closed', 'This bill has been paid already.', 'ticket_closed']);
  }

  function moveTab(code: string, { status, errors = [], ...entry }: TabMove): Tab {
    const { member, bill: tab } = findUnpaid(({ tabs }) => tabs.find((one) => one.number === code));
    checkStatus(status, tabStatuses);
    ringUp(tab, entry, status === 'settled');
    if (!status) return tab;
    const [headline, message] = (status === 'settled' && settle(backend, member, tab)?.words) || [];
    tab.status = message ? 'stripe_error_no_holds' : status;
    tab.errors = message ? [{ headline, message }] : errors;
    return tab;
  }

  function moveScan(guid: string, { status, error, ...entry }: ScanMove): Scan {
    const { member, bill: scan } = findUnpaid(({ scans }) =>
      scans.find((one) => one.guid === guid),
    );
    checkStatus(status, ['open', 'settled']);
    ringUp(scan, entry, status !== undefined);
    const refusal = status === 'settled' ? settle(backend, member, scan) : undefined;
    scan.status = refusal ? 'open' : (status ?? scan.status);
    if (refusal) addError(scan, refusal.words);
    if (error) addError(scan, ['Register error', error, 'pos_error']);
    return scan;
  }

  /** Each has a time of its own, also while the backend's clock stands still. */
  function addError({ errors }: Scan, [headline, message, error_type]: Refused['words']) {
    const time = new Date(backend.now() + errors.length).toISOString();
    errors.unshift({ headline, message, error_type, time });
  }

  function moveBill(locationId: string, id: string, { cents }: BillMove) {
    const bill = openBill(backend, placeOf(backend, locationId), id);
    markPaid(backend, bill, portionOf(bill, cents), 0);
    return backend.state.bills[bill.id];
  }

  function moveOrder(id: string, { hasFailed }: OrderMove) {
    const entry = found(
      Object.values(backend.state.members)
        .flatMap(({ ledger }) => ledger.history)
        .find((one) => String(one.id) === id && nextStepOf(one)),
    );
    const time = new Date(backend.now()).toISOString();
    if (hasFailed)
      Object.assign(found(entry.delivery_request?.config ?? undefined), {
        status: 'failed',
        failed_at: time,
      });
    else finishNextStep(entry, time);
    return entry;
  }

  return new Hono()
    .post('/registers/:locationId/bills/:id', async (c) =>
      c.json(moveBill(c.req.param('locationId'), c.req.param('id'), await c.req.json())),
    )
    .post('/orders/:id', async (c) => c.json(moveOrder(c.req.param('id'), await c.req.json())))
    .post('/tabs/:code', async (c) => c.json(moveTab(c.req.param('code'), await c.req.json())))
    .post('/scans/:guid', async (c) => c.json(moveScan(c.req.param('guid'), await c.req.json())));
}

function checkStatus(status: string | undefined, known: readonly string[]) {
  if (status === undefined || known.includes(status)) return;
  throw new Refused(422, ['Uh Oh', `The status is one of: ${known.join(', ')}.`, 'param_status']);
}

function ringUp(bill: HeldBill, { lines = [], charges = [], tip }: Entry, needsLines: boolean) {
  bill.lines = [...bill.lines, ...lines];
  if (needsLines && bill.lines.length === 0) bill.lines = roundOfDrinks;
  bill.charges = [...(bill.charges ?? []), ...charges];
  bill.tip = tip ?? bill.tip;
}
