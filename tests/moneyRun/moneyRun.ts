// A member runs errand after errand on a bad network, and presses until each is done.
import { vi } from 'vitest';
import { setClock } from '@/core/clock';
import type { Attempt } from '@/funds/runner/attempts';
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
  noun: string;
  /** What the page showed at each press. */
  seen: Cost[];
  /** With the id of its gift, or of its record in the history. A plan has its charge's number. */
  booked: { id: number; cost: Cost; at: number; wasOvertaken: boolean }[];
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
  /** The longest wait, in milliseconds, in which the member reads nothing. */
  waited: number;
  /** For how many milliseconds an end was there to be known, and the member didn't hear of it. */
  unheard: number;
  /** They have been told that it went through, and the button beneath still buys the same. */
  isStillOnSale: boolean;
  /** What happened and never may. */
  strays: string[];
};

const BOOKING_TIME = 15_000;
const HOUR = 3_600_000;
/** The app asks at ever longer pauses, in milliseconds. */
const LONGEST_PAUSE = 60_000;
/** Whoever hasn't heard of an end by then won't. */
const LONGEST_SILENCE = 5 * 60_000;
/** After so many presses the network is good again, and the bank takes every card. */
const BAD_PRESSES = 4;
const MOST_PRESSES = 8;
const NO_BOOKING = -1;
/** For about so many errands a start opens the checkout again whose payment was refused. */
const CHECKOUT_LIFE = 40;
/** What members do who have read that the end of their press isn't known yet. */
const WAYS = ['stay', 'stay', 'stay', 'look away', 'look away', 'link', 'leave', 'close the app'];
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
    tellsEnd: (path) => road?.tells.test(path) ?? false,
    onSending,
    onPassed,
    deliver,
  });
  setClock();
  const server = createBackend({ locations: 40 });
  const { backend } = server;
  backend.state.clockAhead = -150_000;
  const member = backend.state.members.ana as Member;
  const stories: Story[] = [];
  let road: Road | undefined;
  let errand: Errand | undefined;
  let sendings = 0;
  let repricings = 0;
  let isPageGone = false;
  let heard = 0;
  let heardAt = 0;
  /** The last press. */
  let press: { page: MoneyPage; at: number; isOver: boolean; isInDoubt: boolean } | undefined;
  /** The member has the app before their eyes. */
  let isShown = false;
  let shownSince = 0;
  let waited = 0;
  let app = await startApp();

  /** The store marks a text with a letter before it. */
  const readNotes = () => localStorage.getItem(ATTEMPTS)?.slice(1) ?? '[]';
  const attempts = (): Attempt[] => JSON.parse(readNotes());

  function reprice(errand: Errand) {
    errand.reprice?.();
    repricings += 1;
  }

  function onSending(sending: Sending) {
    sendings += 1;
    sending.repricings = repricings;
    if (errand?.reprice && random.chance(0.3)) reprice(errand);
    const strays = stories.at(-1)?.strays;
    if (isPageGone) strays?.push('sent after its page had gone');
    if (attempts().length === 0) strays?.push('sent without a note of it');
    if (/sam|noor/i.test(readNotes())) strays?.push('a recipient’s name is kept');
    if (attempts().some(isTooOld)) strays?.push('an old note is kept');
  }

  /** By both clocks, since the phone's may have been set. */
  function isTooOld({ beganAt, sentAt = beganAt, isAwaited }: Attempt) {
    const age = Math.min(Date.now() - beganAt, backend.now() - sentAt);
    return age > (isAwaited ? 72 : 4) * HOUR + 60_000;
  }

  function onPassed(milliseconds: number) {
    const story = stories.at(-1);
    if (!story || !isShown) return;
    if (press) press.isInDoubt ||= app.isInDoubt();
    const isWaiting = app.isCovered() || (press && !press.isOver && !press.isInDoubt);
    waited = isWaiting ? waited + milliseconds : 0;
    story.waited = Math.max(story.waited, waited);
  }

  /** How long the member could have known the end, had the app asked right then. */
  function silence() {
    const { since, until } = network.hindrance() ?? { since: 0, until: 0 };
    const bookedAt = stories.at(-1)?.booked.at(-1)?.at ?? 0;
    const knownSince = Math.max(press?.at ?? 0, shownSince, until, bookedAt);
    const pause = knownSince === until ? Math.min(until - since, LONGEST_PAUSE) : 0;
    return network.time() - knownSince - pause;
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
    // Nobody can look at a price once more while the request is on its way.
    const wasOvertaken = repricings !== sending.repricings;
    story.booked.push({ id, cost, at: network.time(), wasOvertaken });
    const { hasKey, endedAt = network.time() } = sending;
    const isLate = network.time() - endedAt >= BOOKING_TIME;
    const isGuarded = hasKey && !story.isCorrected;
    story.wasBookedLate ||= isLate;
    story.wasBookedTooLate ||= isLate && !isGuarded;
    return reply;
  }

  async function startApp(page?: MoneyPage) {
    isShown = false;
    const wasInDoubt = press?.isInDoubt;
    storage.isFrozen = true;
    await network.cutOffApp(page?.close);
    press = undefined;
    if (wasInDoubt && random.chance(0.3)) await network.sleep(random.between(1, 70 * 3600));
    storage.isFrozen = false;
    vi.resetModules();
    hideWindow();
    const started = (await import('./runningApp')).startApp(member, random);
    await network.finish(started.refresh());
    show();
    return started;
  }

  function show() {
    isShown = true;
    shownSince = network.time();
    waited = 0;
  }

  /** The member looks at another app, and comes back. */
  async function lookAway(seconds: number) {
    isShown = false;
    app.leave();
    await (random.chance(0.5) ? network.sleep(seconds) : network.pass(seconds));
    show();
    app.comeBack();
  }

  /** The member reads what is shown. */
  async function look() {
    while (app.hasNews()) {
      app.read().forEach(take);
      // That takes a while: whoever presses, or closes the app, within a second is told again.
      await network.pass(1);
    }
  }

  function take({ id, wasEarlier, refused, isUnasked }: News) {
    heard += 1;
    heardAt = network.time();
    const story = stories.at(-1) as Story;
    if (refused) {
      // Of a corrected one, the first request may be refused long after the second was paid.
      const isUnpaid = ({ noun, booked, wasBookedLate, isCorrected }: Story) =>
        noun === refused && (booked.length === 0 || wasBookedLate || isCorrected);
      const since = refused === 'payment' ? CHECKOUT_LIFE : 8;
      if (!stories.slice(-since).some(isUnpaid)) story.strays.push('a refusal of what was paid');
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
    if (teller && teller !== story && !wasEarlier) {
      // A booking that came too late to be found looks like that of the same wish just after it.
      if (teller.wasBookedTooLate) story.wasBookedTooLate = true;
      else story.strays.push('an old success as a new one');
    }
    if (isUnasked && teller === story && !story.isCorrected)
      story.isStillOnSale ||= press !== undefined && !press.page.isGone() && press.page.isFree();
    const { told } = teller ?? story;
    const toldId = id ?? nextOf(teller ?? story) ?? NO_BOOKING;
    // The answer to a press may repeat what has come by itself in that very moment.
    const isRepeated = toldId === NO_BOOKING && wasEarlier && !isUnasked && told.length > 0;
    if (!isRepeated) told.push({ id: toldId, asEarlier: wasEarlier });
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
    road = random.pick(roads);
    return road.plan(random, backend, member);
  }

  async function open(errand: Errand) {
    if (stories.at(-1)?.told.length) return undefined;
    network.setBad(false);
    await network.finish(app.refresh());
    await look();
    if (stories.at(-1)?.told.length) return undefined;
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

  const isOver = () => press?.isOver ?? true;

  /** One tap or two. */
  function tap(page: MoneyPage, story: Story) {
    network.forgetHindrance();
    const lostBefore = app.countLostNews();
    const own = { page, at: network.time(), isOver: false, isInDoubt: false };
    press = own;
    return Promise.all([page.press(), random.chance(0.3) && page.press()]).finally(() => {
      own.isOver = true;
      story.unheard = Math.max(story.unheard, silence());
      const isRead = heardAt === network.time();
      const isSaid = isRead || app.hasNews() || app.countLostNews() > lostBefore;
      if (own.isInDoubt && !page.isGone() && !isSaid)
        story.strays.push('nothing is said at the end of a press');
    });
  }

  /**
   * The member waits for the end of a press. Once they have read that it isn't known yet, they stay, go elsewhere, or
   * leave the page. Gives whether it has gone before the end.
   */
  async function awaitEnd(
    { strays }: Story,
    page: MoneyPage,
    pressing: Promise<unknown>,
    isLeaving: boolean,
  ) {
    while (!isOver()) {
      await network.passUntil(() => isOver() || app.isInDoubt());
      if (!isOver()) await network.pass(random.between(0, 4));
      await look();
      if (isOver()) break;
      const way = isLeaving ? 'leave' : random.pick(WAYS);
      if (way === 'close the app') await restart(page);
      if (way === 'look away') await lookAway(random.between(1, 600));
      if (way === 'link' && !app.followLink()) strays.push('a link waits for what is in doubt');
      if (way === 'leave' || (way === 'link' && random.chance(0.5))) page.close();
      // A modal goes a moment later.
      await network.settle();
      if (way === 'close the app') return true;
      if (!page.isClosed()) continue;
      shownSince = network.time();
      await network.finish(pressing);
      return true;
    }
    return false;
  }

  /** Whoever has left the page was promised to hear of the end. */
  async function awaitNews(story: Story) {
    const isPromised = () => attempts().some(({ isAwaited }) => isAwaited);
    if (!isPromised()) return;
    const before = heard;
    while (isPromised() && heard === before && silence() < LONGEST_SILENCE) {
      await network.pass(2);
      await look();
    }
    story.unheard = Math.max(story.unheard, silence());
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
      if (isBad && errand.reprice && random.chance(0.3)) {
        reprice(errand);
        network.setBad(false);
      }
      const sentBefore = sendings;
      const pressing = tap(page, story);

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

      if (accident >= 0.15 && accident < 0.2)
        network.breakOff(random.pick([random.between(30, 900), random.between(900, 5 * 3600)]));
      if (random.chance(0.25)) {
        // Often while the request is on its way.
        for (let left = 60; left > 0 && sendings === sentBefore && !isOver(); left -= 1)
          await network.step();
        if (!isOver()) await lookAway(random.between(1, random.pick([5, 10, 600])));
      }
      const hasLeft = await awaitEnd(story, page, pressing, correct !== undefined);
      storage.isFull = false;
      // A finger that is still tapping, or a member who reads the error.
      if (hasLeft) await (correct || random.chance(0.5) ? network.pass(1) : awaitNews(story));
      else if (page.isGone() && !page.isClosed()) await network.finish(page.press());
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
      // A bill that closes by itself may tell them later.
      for (
        let waits = 0;
        page.isGone() && !hasLeft && story.told.length === 0 && waits < 20;
        waits += 1
      ) {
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

  while (stories.length < count) {
    const isNextRound = errand !== undefined;
    errand ??= prepare();
    const story: Story = {
      noun: road?.noun ?? '',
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
      unheard: 0,
      isStillOnSale: false,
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
