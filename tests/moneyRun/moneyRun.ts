// A member runs errand after errand on a bad network, and presses until each is done.
import { vi } from 'vitest';
import { setClock } from '@/core/clock';
import { cents } from '../../backend/books/ledger';
import type { Member } from '../../backend/data/members';
import { createRandom } from '../../backend/random';
import { createBackend } from '../../backend/server';
import { lastingStorage } from '../inProcess';
import { badNetwork, type Sending } from './badNetwork';
import type { Cost, Errand, MoneyPage, Road } from './road';
import type { News } from './runningApp';

/** What happened on one errand. */
export type Story = {
  name: string;
  /** What the page showed at each press. */
  seen: Cost[];
  /** With the id of its gift, or of its record in the history. A plan has its charge's number. */
  booked: { id: number; cost: Cost; at: number }[];
  /** Of the bookings, those whose success the member has read of, and how. */
  told: { id: number; asEarlier: boolean }[];
  deniedCharge: boolean;
  restarts: number;
  /** A request was booked later than the app looks for it. */
  wasBookedLate: boolean;
  /** The same where no key guards it. */
  wasBookedTooLate: boolean;
  /** Something else is wanted in its place: the key of the first request no longer guards the next. */
  isCorrected: boolean;
  /** The member gave it up, and may have come back for the next round of the same. */
  isLeft: boolean;
  /** The longest press, in milliseconds. */
  waited: number;
  /** What happened and never may. */
  strays: string[];
};

const BOOKING_TIME = 15_000;
const HOUR = 3_600_000;
/** After so many presses the network is good again, and the bank takes every card. */
const BAD_PRESSES = 4;
const MOST_PRESSES = 8;
const NO_BOOKING = -1;
const ATTEMPTS = 'permanent-cache-store/MONEY_ATTEMPTS';

const balanceOf = ({ wallet }: Member) =>
  wallet.accounts.reduce((sum, { balance }) => sum + cents(balance), cents(wallet.cash_balance));

/** The stand-in that React was given would make the modules that load next expect a browser. */
const hideWindow = () => vi.stubGlobal('window', undefined);

export async function moneyRun(seed: string, count: number, roads: Road[]): Promise<Story[]> {
  const random = createRandom(seed);
  const storage = lastingStorage();
  const network = badNetwork(random, {
    isSending: (path) => roads.some(({ sends }) => sends.includes(path)),
    isQuestion: (path) => roads.some(({ asks }) => asks.test(path)),
    onSending,
    deliver,
  });
  setClock();
  const server = createBackend({ locations: 40 });
  const { backend } = server;
  backend.state.clockAhead = -150_000;
  const member = backend.state.members.ana as Member;
  const stories: Story[] = [];
  let sendings = 0;
  let isPageGone = false;
  let app = await startApp();

  function onSending() {
    sendings += 1;
    const strays = stories.at(-1)?.strays;
    if (isPageGone) strays?.push('sent after its page had gone');
    // The store marks a text with a letter before it.
    const notes = localStorage.getItem(ATTEMPTS)?.slice(1) ?? '[]';
    if (notes === '[]') strays?.push('sent without a note of it');
    if (/sam|noor/i.test(notes)) strays?.push('a recipient’s name is kept');
    if (JSON.parse(notes).some(isTooOld)) strays?.push('an old note is kept');
  }

  /** By both clocks, since the phone's may have been set. */
  function isTooOld({ beganAt, notBefore }: { beganAt: number; notBefore: number }) {
    const age = Math.min(Date.now() - beganAt, backend.now() - notBefore);
    return age > 4 * HOUR + 60_000;
  }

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
    const id = Number(record?.gift?.id ?? record?.id ?? charges.length);
    // The server worked at two requests at once, and has refused this one.
    if (story.booked.some((one) => one.id === id)) return reply;
    story.booked.push({ id, cost, at: network.time() });
    const { hasKey, endedAt = network.time() } = sending;
    const isLate = network.time() - endedAt >= BOOKING_TIME;
    const isGuarded = hasKey && !story.isCorrected;
    story.wasBookedLate ||= isLate;
    story.wasBookedTooLate ||= isLate && !isGuarded;
    return reply;
  }

  async function startApp(page?: MoneyPage) {
    storage.isFrozen = true;
    await network.cutOffApp(page?.close);
    storage.isFrozen = false;
    vi.resetModules();
    hideWindow();
    const started = (await import('./runningApp')).startApp(member, random);
    await network.finish(started.refresh());
    return started;
  }

  /** The member reads what is shown. */
  async function look() {
    while (app.hasNews()) {
      app.read().forEach(take);
      // That takes a while: whoever presses, or closes the app, within a second is told again.
      await network.pass(1);
    }
  }

  function take({ id, wasEarlier, wasRefused }: News) {
    const story = stories.at(-1) as Story;
    if (wasRefused) {
      const isUnpaid = ({ name, booked, wasBookedLate }: Story) =>
        / bill /.test(name) && (booked.length === 0 || wasBookedLate);
      if (!stories.slice(-8).some(isUnpaid)) story.strays.push('a refusal of what was paid');
      return;
    }
    const isTold = (id: number) => stories.some(({ told }) => told.some((one) => one.id === id));
    const nextOf = ({ booked }: Story) => booked.find(({ id }) => !isTold(id))?.id;
    // News without a name are those of the oldest booking that nobody has been told of.
    const untold = wasEarlier ? stories.slice(-3).filter(nextOf) : [];
    const teller =
      id === undefined
        ? (untold.find(({ wasBookedTooLate }) => !wasBookedTooLate) ?? untold[0])
        : stories.find(({ booked }) => booked.some((one) => one.id === id));
    // A booking that came too late to be found looks like that of the same wish just after it.
    if (teller && teller !== story && !wasEarlier && !teller.wasBookedTooLate)
      story.strays.push('an old success as a new one');
    const { told } = teller ?? story;
    told.push({ id: id ?? nextOf(teller ?? story) ?? NO_BOOKING, asEarlier: wasEarlier });
  }

  async function restart(page?: MoneyPage) {
    const story = stories.at(-1) as Story;
    story.restarts += 1;
    // What shows in the very moment of the end counts as read too.
    do await look();
    while (app.hasNews());
    story.deniedCharge ||= page?.deniesCharge?.() ?? false;
    network.setBad(false);
    storage.isFull = false;
    if (random.chance(0.3)) setDeviceClock();
    const startedAt = network.time();
    app = await startApp(page);
    let isOver = false;
    const end = () => {
      isOver = true;
    };
    app.restore().then(end, end);
    while (!isOver) {
      await network.pass(2);
      await look();
    }
    // Who doesn't press again has to hear of it all the same.
    for (const { booked, told, wasBookedTooLate, strays } of stories.slice(-3))
      if (!wasBookedTooLate && told.length === 0 && booked.some(({ at }) => at < startedAt))
        strays.push('not told at the start');
  }

  /** The phone's clock only: the server's goes on as before. */
  function setDeviceClock() {
    const shift = random.pick([-5, -1, 1, 5]) * HOUR;
    vi.setSystemTime(Date.now() + shift);
    backend.state.clockAhead = (backend.state.clockAhead ?? 0) - shift;
  }

  /** On another phone: the page still shows the balance from before. */
  function spendElsewhere() {
    const { wallet } = member;
    wallet.cash_balance = (Number(wallet.cash_balance) / 2).toFixed(2);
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
    if (stories.at(-1)?.told.length) return undefined;
    network.setBad(false);
    await network.finish(app.refresh());
    hideWindow();
    const opening = errand.open(app);
    // Loading a page's code takes real time.
    await vi.dynamicImportSettled();
    const page = await network.finish(opening);
    // The page is drawn with the member's first choices.
    await network.pass(0);
    // News lie over the page.
    await look();
    const { told, booked } = stories.at(-1) as Story;
    const [booking] = booked;
    if (!page && errand.showsItself && booking && told.length === 0)
      told.push({ id: booking.id, asEarlier: true });
    return page;
  }

  async function run(errand: Errand, story: Story) {
    let page = await open(errand);
    for (let presses = 0; page && !page.isGone() && presses < MOST_PRESSES; presses += 1) {
      if (story.told.length > 0) break;
      const isBad = presses < BAD_PRESSES;
      if (!isBad) member.ledger.cardRefusals = {};
      network.setBad(isBad);
      storage.isFull = isBad && random.chance(0.05);
      if (isBad && random.chance(0.05)) setDeviceClock();
      story.seen.push(page.shown());
      if (presses === 0 && random.chance(0.1)) {
        spendElsewhere();
        // The app looks first, and goes by what it knows when it gets no answer.
        network.setBad(false);
      }
      const sentBefore = sendings;
      const pressing = Promise.all([page.press(), random.chance(0.3) && page.press()]);

      const correct = isBad && random.chance(0.25) ? errand.correct : undefined;
      if (correct) {
        // The line breaks while the request is on its way, and nobody can say what became of it.
        for (let left = 60; left > 0 && sendings === sentBefore; left -= 1) await network.step();
        network.breakOff(random.between(1, 4));
      }
      const accident = isBad && !correct ? random.next() : 1;
      const isLeaving = accident >= 0.08 && accident < 0.15;
      if (isLeaving)
        for (let left = random.integer(0, 5); left > 0; left -= 1) await network.step();
      else if (accident < 0.2) {
        // Often right after the server has booked it, and before the member can read of that.
        const { length } = story.booked;
        if (random.chance(0.5))
          for (let left = 60; left > 0 && story.booked.length === length; left -= 1)
            await network.step();
        for (let left = random.integer(0, 30); left > 0; left -= 1) await network.step();
      }
      if (accident < 0.08) {
        await restart(page);
        page = await open(errand);
        continue;
      }
      if (isLeaving && sendings === sentBefore) {
        page.close();
        isPageGone = true;
        await network.finish(pressing);
        await network.pass(1);
        isPageGone = false;
        await look();
        page = await open(errand);
        continue;
      }

      if (accident >= 0.15 && accident < 0.2) network.breakOff(random.between(30, 900));
      const before = network.time();
      await network.finish(pressing);
      story.waited = Math.max(story.waited, network.time() - before);
      storage.isFull = false;
      // A finger that is still tapping, or a member who reads the error.
      if (page.isGone()) await network.finish(page.press());
      if (correct) await network.pass(random.between(1, 4));
      else if (!page.isGone())
        await network.pass(random.pick([0.5, random.between(1, 40), random.between(1, 600)]));
      await look();
      if (page.isGone()) page.close();
      if (correct && story.told.length === 0) {
        page.close();
        correct();
        story.isCorrected = true;
        page = await open(errand);
        continue;
      }
      // A page that has let the member go on tells them later.
      for (let waits = 0; page.isGone() && story.told.length === 0 && waits < 20; waits += 1) {
        await network.pass(20);
        await look();
      }
      if (story.told.length > 0) break;
      if (page.isGone()) {
        // It was refused after all.
        page = await open(errand);
        continue;
      }
      story.isLeft = isBad && random.chance(0.1);
      if (story.isLeft) break;
      page.changeMind(random);
      if (random.chance(0.1)) errand.meanwhile?.();
      // It asks for a while, beside the next presses.
      if (random.chance(0.1)) app.comeBack();
      await network.pass(1);
      await look();
      if (story.told.length > 0) break;
    }

    story.deniedCharge ||= page?.deniesCharge?.() ?? false;
    await look();
    page?.close();
    network.setBad(false);
    await network.drain();
  }

  let errand: Errand | undefined;
  while (stories.length < count) {
    const isNextRound = errand !== undefined;
    errand ??= prepare();
    const story: Story = {
      name: `${stories.length + 1}: ${errand.name}${isNextRound ? ', the next round' : ''}`,
      seen: [],
      booked: [],
      told: [],
      deniedCharge: false,
      restarts: 0,
      wasBookedLate: false,
      wasBookedTooLate: false,
      isCorrected: false,
      isLeft: false,
      waited: 0,
      strays: [],
    };
    stories.push(story);
    await run(errand, story);
    if (story.isLeft && errand.isRepeatable && !isNextRound && stories.length < count) {
      await network.pass(random.between(6 * 60, 2 * 3600));
      continue;
    }
    errand = undefined;
    // What was booked unheard is told at the next start, at the latest.
    const isUntold = ({ booked, told }: Story) => booked.length > told.length;
    if (stories.slice(-3).some(isUntold)) await restart();
    await network.pass(random.pick([3, random.between(3, 90)]));
  }
  return stories;
}
