// A member runs errand after errand on a bad network, and presses until each is done.
import { vi } from 'vitest';
import { setClock } from '@/core/clock';
import { cents } from '../../backend/books/ledger';
import type { Member } from '../../backend/data/members';
import { createRandom } from '../../backend/random';
import { createBackend } from '../../backend/server';
import { lastingStorage } from '../inProcess';
import { badNetwork, type Sending } from './badNetwork';
import type { Cost, Errand, Road } from './road';

/** What happened on one errand. */
export type Story = {
  name: string;
  /** What the page showed at each press. */
  seen: Cost[];
  /** With the id of its gift, or of its record in the history. A plan has its charge's number. */
  booked: { id: number; cost: Cost }[];
  /** The ids that success screens showed. */
  told: number[];
  deniedCharge: boolean;
  restarts: number;
  /** A request without a key was booked later than the app looks for it. */
  wasBookedTooLate: boolean;
};

const BOOKING_TIME = 15_000;
/** After so many presses the network is good again, and the bank takes every card. */
const BAD_PRESSES = 4;
const MOST_PRESSES = 8;
const NO_BOOKING = -1;

const balanceOf = ({ wallet }: Member) =>
  wallet.accounts.reduce((sum, { balance }) => sum + cents(balance), cents(wallet.cash_balance));

/** The stand-in that React was given would make the modules that load next expect a browser. */
const hideWindow = () => vi.stubGlobal('window', undefined);

export async function moneyRun(seed: string, count: number, roads: Road[]): Promise<Story[]> {
  const random = createRandom(seed);
  lastingStorage();
  const network = badNetwork(random, {
    isSending: (path) => roads.some(({ sends }) => sends.includes(path)),
    isQuestion: (path) => roads.some(({ asks }) => asks.test(path)),
    deliver,
  });
  setClock();
  const server = createBackend({ locations: 40 });
  const { backend } = server;
  backend.state.clockAhead = -150_000;
  const member = backend.state.members.ana as Member;
  const stories: Story[] = [];
  let app = await startApp();

  /** Notes what the books make of each request that moves money. */
  async function deliver(address: string, options: RequestInit, sending?: Sending) {
    const { history, charges } = member.ledger;
    const before = { records: history.length, charges: charges.length, balance: balanceOf(member) };
    const reply = await server.request(address, options);
    const story = stories.at(-1);
    const charge = charges[before.charges];
    const record = history.length > before.records ? history[0] : undefined;
    if (!sending || !story || !(record || charge)) return reply;

    const balance = before.balance - balanceOf(member);
    const cost = { balance, card: charge?.cents ?? 0, cardId: charge?.cardId };
    story.booked.push({ id: Number(record?.gift?.id ?? record?.id ?? charges.length), cost });
    const { hasKey, endedAt = Date.now() } = sending;
    story.wasBookedTooLate ||= !hasKey && Date.now() - endedAt > BOOKING_TIME;
    return reply;
  }

  async function startApp() {
    network.cutOffApp();
    vi.resetModules();
    hideWindow();
    const started = (await import('./runningApp')).startApp(member);
    await network.finish(started.refresh());
    return started;
  }

  function prepare(): Errand {
    const { wallet, ledger } = member;
    wallet.cash_balance = random.pick([0, random.integer(1, 20_000) / 100]).toFixed(2);
    wallet.accounts = [];
    ledger.history = ledger.history.slice(0, 5);
    ledger.cardRefusals = random.chance(0.2) ? { 1011: 'cc_declined' } : {};
    return random.pick(roads).plan(random, backend, member);
  }

  async function open(errand: Errand) {
    await network.finish(app.refresh());
    hideWindow();
    const opening = errand.open(app);
    // Loading a page's code takes real time.
    await vi.dynamicImportSettled();
    const page = await network.finish(opening);
    // The page is drawn with the member's first choices.
    await network.pass(0);
    return page;
  }

  async function run(errand: Errand, story: Story) {
    let page = await open(errand);
    function look() {
      story.told.push(...app.dismissModals());
      const [booking] = story.booked;
      while (story.told.length < (page?.plainSuccesses?.() ?? 0))
        story.told.push(booking?.id ?? NO_BOOKING);
    }

    for (let presses = 0; page && !page.isGone() && presses < MOST_PRESSES; presses += 1) {
      const isBad = presses < BAD_PRESSES;
      if (!isBad) member.ledger.cardRefusals = {};
      network.setBad(isBad);
      story.seen.push(page.shown());
      const pressing = Promise.all([page.press(), random.chance(0.3) && page.press()]);

      if (isBad && random.chance(0.06)) {
        await network.pass(random.pick([0, random.between(0, 5), random.between(0, 70)]));
        story.restarts += 1;
        app.modals.closeAllModals('RedeemingModal');
        look();
        story.deniedCharge ||= page.deniesCharge();
        page.close();
        network.setBad(false);
        app = await startApp();
        await network.pass(random.between(3, 30));
        await network.finish(app.restore());
        look();
        page = story.told.length > 0 ? undefined : await open(errand);
        continue;
      }

      await network.finish(pressing);
      // A finger that is still tapping, or a member who reads the error.
      if (page.isGone()) await network.finish(page.press());
      else await network.pass(random.pick([0.5, random.between(1, 40)]));
      look();
      page.changeMind(random);
      await network.pass(0);
    }

    story.deniedCharge ||= page?.deniesCharge() ?? false;
    look();
    page?.close();
    network.setBad(false);
    await network.drain();
    await network.pass(random.pick([3, random.between(3, 90)]));
  }

  while (stories.length < count) {
    const errand = prepare();
    const story: Story = {
      name: `${stories.length + 1}: ${errand.name}`,
      seen: [],
      booked: [],
      told: [],
      deniedCharge: false,
      restarts: 0,
      wasBookedTooLate: false,
    };
    stories.push(story);
    await run(errand, story);
  }
  return stories;
}
