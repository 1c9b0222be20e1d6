/*
 * Shows what members are waiting for at the restaurant and lets the tester act as its staff. A
 * live list polls scans, tabs and orders, and each kind has a function that picks the words and
 * actions for its status. All three end in `subjectRow`, which draws the row and runs a press:
 * send the move, refresh the list, tell the outcome. A row's buttons therefore change when the
 * status does.
 */
import type { TabStatus } from '@/store/records/transaction';
import type { Line } from '../../data/bills';
import type { Waiting } from '../../routes/restaurantSide';
import type { OrderMove, ScanMove, TabMove } from '../../routes/staff';
import { control } from '../control';
import { inDollars } from '../dollars';
import { button, element, outcomeLine, panel, row } from '../elements';
import { liveList, rowsOf } from '../liveList';
import { phone } from '../phone';

/**
 * `outcome` is written beforehand and told when the move goes through; a refusal replaces it.
 */
type Action<Move> = { label: string; move: Move; outcome: string };

/**
 * In cents, like every amount here: a tip of five dollars.
 */
const TIP = 500;
/**
 * Two at 800 cents, so each round adds 1600 to the tab.
 */
const round: Line[] = [{ name: 'Draft beer', cents: 800, quantity: 2 }];

const chargeTab: Action<TabMove> = {
  label: 'Close the tab',
  move: { status: 'settled', tip: TIP },
  outcome: `The tab is paid, with a tip of ${inDollars(TIP)}.`,
};

/**
 * For each status, how the row describes the member and what staff can do. The `Record` type makes
 * the compiler ask for an entry when `TabStatus` grows. A settled tab has no actions; one with a
 * card error can still be charged.
 */
const tabSteps: Record<TabStatus, [words: string, actions: Action<TabMove>[]]> = {
  created: [
    'asks for a tab',
    [
      {
        label: 'Open the tab',
        move: { status: 'open', lines: round },
        outcome: 'The tab is open.',
      },
    ],
  ],
  open: [
    'has a tab',
    [
      { label: 'Add a round', move: { lines: round }, outcome: 'Two beers are on the tab.' },
      chargeTab,
      {
        label: 'Decline the card',
        move: { status: 'stripe_error_no_holds', errors: [{ message: 'The card was declined.' }] },
        outcome: 'The card is declined: the member is asked for another one.',
      },
      {
        label: 'Limit reached',
        move: { status: 'stripe_error_pending_holds' },
        outcome: 'The card takes no more: the member is asked to close the tab.',
      },
    ],
  ],
  closed: ['has a closed tab', [chargeTab]],
  settling: ['has a closed tab', [chargeTab]],
  settled: ['has paid a tab', []],
  stripe_error_no_holds: ['has a declined tab', [chargeTab]],
  stripe_error_pending_holds: ['has a full tab', [chargeTab]],
};

/**
 * Carries an error and no status, so `scanRow` has no status to compare and reports the outcome
 * above.
 */
const failScan: Action<ScanMove> = {
  label: 'Register fails',
  move: { error: 'The register is offline.' },
  outcome: 'The register reports an error.',
};

const scanCode: Action<ScanMove> = {
  label: 'Scan the code',
  move: { status: 'open' },
  outcome: 'The register shows the bill, and waits for the tip.',
};

const chargeScan: Action<ScanMove> = {
  label: 'Charge the bill',
  move: { status: 'settled', tip: TIP },
  outcome: `The bill is paid, with a tip of ${inDollars(TIP)}.`,
};

const failDelivery: Action<OrderMove> = {
  label: 'Delivery fails',
  move: { hasFailed: true },
  outcome: 'The courier has given up.',
};

/**
 * What a row shows, whatever its kind. Orders leave out `total`, and their amount stays blank.
 */
type Subject = { member: string; words: string; details: unknown[]; total?: number };

/** The codes, tabs and orders of all members, with what the staff can do next. */
export function waitingPanel() {
  const outcome = outcomeLine('A member’s code, tab or order shows here as soon as it is made.');
  const list = liveList('waiting', async () => {
    const { scans, tabs, orders } = await control.waiting();
    // Scans come first, then tabs, then orders, whatever their age.
    return [...rowsOf(scans, scanRow), ...rowsOf(tabs, tabRow), ...rowsOf(orders, orderRow)];
  });

  /** `send` gives the bank's words when the card was refused after all. */
  function subjectRow<Move>(
    { member, words, details, total }: Subject,
    actions: Action<Move>[],
    send: (move: Move) => Promise<string | undefined>,
  ) {
    async function act(action: Action<Move>) {
      // A request that fails outright throws here instead, and `outcome.report` tells of it. A
      // refusal is different: the backend did the move, but it ended in another status.
      const refusal = await send(action.move);
      // Refreshed before the outcome is told, so the row has caught up with the words.
      await list.refresh();
      return refusal ? `The charge failed. ${refusal}` : action.outcome;
    }
    return element('li', {}, [
      element('span', {}, [element('b', {}, [member]), ` ${words}`]),
      element('small', {}, [details.filter(Boolean).join(' · ')]),
      element('span', { className: 'amount' }, [total ? inDollars(total) : '']),
      row(actions.map((action) => button(action.label, () => outcome.report(act(action))))),
    ]);
  }

  function scanRow({ guid, status, restaurant, ...scan }: Waiting['scans'][number]) {
    const isScanned = status === 'open';
    const words = isScanned ? 'is at the register' : 'shows a code';
    // A scan goes through two steps: first the code is scanned, which opens it, then the bill is
    // charged. The register can fail at either.
    const actions = [isScanned ? chargeScan : scanCode, failScan];
    return subjectRow({ ...scan, words, details: [restaurant] }, actions, async (move) => {
      const moved = await control.moveScan(guid, move);
      // Asking for `settled` and getting another status back means a refusal, told in the first
      // error's words.
      return move.status && moved.status !== move.status ? moved.errors[0]?.message : undefined;
    });
  }

  function tabRow({ code, status, restaurant, ...tab }: Waiting['tabs'][number]) {
    const [words, actions] = tabSteps[status];
    return subjectRow({ ...tab, words, details: [code, restaurant] }, actions, async (move) => {
      const moved = await control.moveTab(code, move);
      // Left alone, the app looks at its tabs and orders only twice a minute.
      phone.wake();
      // Adding a round carries no status, so it is never taken for a refusal.
      return move.status && moved.status !== move.status ? moved.errors?.[0]?.message : undefined;
    });
  }

  function orderRow(order: Waiting['orders'][number]) {
    const { id, member, restaurant, isDelivery, step, nextStep } = order;
    const words = isDelivery ? 'has a delivery' : 'has a pickup';
    // The move is empty because the backend names the next step itself; the button and the outcome
    // both borrow that name.
    const next = { label: nextStep, move: {}, outcome: `${member}’s order: ${nextStep}.` };
    // Only a delivery can fail: a pickup has no courier.
    const actions = isDelivery ? [next, failDelivery] : [next];
    return subjectRow({ member, words, details: [restaurant, step] }, actions, async (move) => {
      await control.moveOrder(id, move);
      phone.wake();
      // An order move has no charge that could be refused, so the prepared outcome is always told
      // unless the request throws.
      return undefined;
    });
  }

  return panel('At the register', [outcome.view, list.view]);
}
