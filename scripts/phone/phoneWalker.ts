import { setTimeout as sleep } from 'node:timers/promises';
import type { Script } from 'node:vm';
import { transformUser } from '@/domain/member/userRecord';
import type { BackendControl } from '../../backend/controlClient';
import type { Walker } from '../../walk/walker';
import { press, QUICKLY, shownTexts, touch, type } from './finger.mjs';
import { emptyStorage, startPhone } from './phone.mjs';

/** Ends only what will never come: on a busy computer an app may take a minute to start. */
const PATIENCE = 120_000;
const QUIET = 150;
/** A clock on the screen never comes to rest. */
const LONGEST_SETTLING = 2000;
/** A request may be meant to hang. But on a busy computer any takes seconds. */
const LONGEST_REQUEST = 10_000;

type Start = Partial<
  Pick<
    Parameters<typeof startPhone>[0],
    'lock' | 'hasWindow' | 'isInAirplaneMode' | 'waitingLink' | 'followedLink' | 'lacking'
  >
>;

export type PhoneWalker = ReturnType<typeof phoneWalker>;

/** Works one made-up phone. A fault of the phone ends any wait. */
export function phoneWalker(bundle: Script, system: string, backend: BackendControl) {
  const overrides = JSON.stringify({ BACKEND_ENDPOINT: backend.url });
  const storage = emptyStorage({ 'use-cache-store': { 'config.overrides': overrides } });
  let running: ReturnType<typeof startPhone> | undefined;

  function phone() {
    if (!running) throw new Error('The phone has not been started');
    return running;
  }

  function restart(start: Start = {}) {
    running?.switchOff();
    running = startPhone({ bundle, system, storage, ...start });
  }

  function checkFaults() {
    const [first] = phone().faults;
    if (first) throw new Error(first);
  }

  async function until(what: string, holds: () => Promise<unknown>) {
    const end = Date.now() + PATIENCE;
    for (checkFaults(); !(await holds()); checkFaults()) {
      if (Date.now() > end)
        throw new Error(
          `Waited in vain until ${what}. On the screen: ${shownTexts(phone().screen).slice(0, 12).join(' | ')}`,
        );
      await sleep(25);
    }
  }

  const walker: Walker = {
    async start(name) {
      if (name) {
        const member = (await backend.state()).members[name];
        if (!member) throw new Error(`The backend has no member "${name}"`);
        const user = JSON.stringify(transformUser(member.user));
        Object.assign(storage.stores, { 'redux:member': { 'persist:reducer:user': user } });
      }
      restart();
    },
    ask: async (question, title) => phone().global.walkGuide?.[question](title),
    until,
    shows: async (text) =>
      !phone().hasSplash && shownTexts(phone().screen).some((shown) => shown.includes(text)),
    press: (label) => until(`"${label}" can be pressed`, async () => press(phone().screen, label)),
    type: (text, label) =>
      until(`there is a field "${label}"`, async () => type(phone().screen, text, label)),
    async settle() {
      const { screen, network } = phone();
      const startedAt = Date.now();
      const isBusy = (waited: number) =>
        (network.isBusy() && waited < LONGEST_REQUEST) ||
        (Date.now() - screen.changedAt < QUIET && waited < LONGEST_SETTLING);
      do await sleep(QUIET);
      while (isBusy(Date.now() - startedAt));
      checkFaults();
    },
  };

  /** As the second half of a double tap. */
  const pressAgain = (label: string) =>
    until(`"${label}" can be pressed`, async () => press(phone().screen, label, QUICKLY));

  /** Something happens between the finger's coming and its going. */
  async function holdDuring(label: string, happens: () => Promise<unknown>) {
    const lift = touch(phone().screen, label);
    await happens();
    lift?.();
  }

  return {
    ...walker,
    pressAgain,
    holdDuring,
    phone,
    storage,
    restart,
    checkFaults,
    switchOff: () => running?.switchOff(),
  };
}
