import { beforeEach, describe, expect, test, vi } from 'vitest';
import { money } from '@/core/money';
import { clearUserData } from '@/domain/member/clearUserData';
import { updateHistoryInBackground, useHistory } from '@/payment/history/useHistory';
import { largeStore } from '@/platform/storage/largeStore';
import { persistStore } from '@/store/persistence/persistStore';
import { clearReduxStorage, reduxStorage } from '@/store/persistence/reduxStorage';
import { soundParts } from '@/store/persistence/soundParts';
import { persistor, setupStore, store } from '@/store/store';
import { backendInProcess, finish, pass } from '../inProcess';
import { outcome, screenWith } from '../memberInProcess';

const ticket = { line_items: [{ name: 'Soup', price: '7.50' }] };

const upTo = (length: number) => Array.from({ length }, (_, index) => index + 1);

const historyOf = (length: number) =>
  Response.json({ transactions: upTo(length).map((id) => ({ id, ticket })) });

/** How the server answers the next requests, and after how many milliseconds. */
function answer(...replies: [reply: Response, delay?: number][]) {
  vi.stubGlobal('fetch', async () => {
    const [reply, delay] = replies.shift() ?? [];
    await new Promise((resolve) => setTimeout(resolve, delay));
    return reply;
  });
}

const failure = () => new Response('', { status: 500 });

const heldIds = (holder = store) => holder.getState().history.transactions.map(({ id }) => id);

async function hold(length: number) {
  answer([historyOf(length)]);
  await finish(updateHistoryInBackground());
  await pass(1000);
}

beforeEach(async () => {
  await persistor.restored;
  backendInProcess();
  await clearUserData();
});

test.each([
  ['an empty list gets the beginning of a long history first', 0, [30, 250]],
  ['a list that shows is never cut short', 40, [250]],
])('%s', async (_, held, lengths) => {
  await hold(held);
  const seen: number[] = [];
  const unsubscribe = store.subscribe(() => seen.push(heldIds().length));
  await hold(250);
  unsubscribe();
  expect(seen).toEqual(lengths);
  expect(heldIds()).toEqual(upTo(250));
});

test.each<[string, () => Parameters<typeof answer>, number]>([
  [
    'both fail',
    () => [
      [failure(), 300],
      [failure(), 900],
    ],
    3,
  ],
  [
    'both fail, the second sooner',
    () => [
      [failure(), 900],
      [failure(), 300],
    ],
    3,
  ],
  [
    'the first fails after the second has come',
    () => [
      [failure(), 900],
      [historyOf(4), 300],
    ],
    4,
  ],
  [
    'the first, which lacks the newest record, comes last',
    () => [
      [historyOf(3), 900],
      [historyOf(4), 300],
    ],
    4,
  ],
])('two reloads at once lose nothing when %s', async (_, replies, length) => {
  await hold(3);
  const screen = screenWith(useHistory);
  answer(...replies());
  await outcome(() => Promise.all([screen().updateHistory(), screen().updateHistory()]));
  expect(screen().history.map(({ id }) => id)).toEqual(upTo(length));
  expect(screen().loading).toBe(false);
});

test.each([
  ['an answer', () => historyOf(50)],
  ['a failure', failure],
])('%s that comes after a sign-out brings no history back', async (_, reply) => {
  await hold(3);
  const screen = screenWith(useHistory);
  answer([reply(), 500]);
  await outcome(() => Promise.all([screen().updateHistory(), clearUserData()]));
  expect(heldIds()).toEqual([]);
});

describe('after a restart', () => {
  async function restart() {
    const restarted = setupStore();
    await persistStore(restarted, soundParts).restored;
    await pass(1000);
    return restarted;
  }

  const savedPieces = async () =>
    (await largeStore.getAllKeys()).filter((key) => key.includes('history'));

  test.each([1, 100, 101, 350])(
    '%i records are back, and their bills hold money',
    async (length) => {
      await hold(500);
      await hold(length);
      const restarted = await restart();
      expect(heldIds(restarted)).toEqual(upTo(length));
      const oldest = restarted.getState().history.transactions.at(-1);
      expect(oldest?.ticket?.lineItems?.[0]?.price).toStrictEqual(money(7.5));
      expect(await savedPieces()).toHaveLength(Math.ceil(length / 100) - 1);
    },
  );

  test('a long history has left the small store room', async () => {
    await hold(3000);
    expect((await reduxStorage.getItem('persist:reducer:history'))?.length).toBeLessThan(300_000);
  });

  test('a damaged piece ends the list, without a gap', async () => {
    await hold(350);
    await largeStore.setItem((await savedPieces())[1] ?? '', '[{"id":');
    expect(heldIds(await restart())).toEqual(upTo(200));
  });

  test.each([clearUserData, clearReduxStorage])('nothing is left by %o', async (clear) => {
    await hold(350);
    await finish(clear());
    expect(heldIds(await restart())).toEqual([]);
    expect(await savedPieces()).toEqual([]);
  });
});
