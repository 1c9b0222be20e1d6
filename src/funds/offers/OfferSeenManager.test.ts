import { beforeEach, expect, test } from 'vitest';
import { setupStore, syncStore } from '@/store/store';
import { OfferSeenManager as marks } from './OfferSeenManager';

const seen = (id: number | string) => ({ id, seen: true });
const unseen = (id: number | string) => ({ id, seen: false });

beforeEach(() => {
  syncStore(setupStore({ user: { token: 'token' } }));
  marks.state = [seen(1), seen(2)];
});

test.each([
  ['a sync keeps what is still there', () => marks.sync([3, 1]), [seen(1), unseen(3)]],
  ['marking adds what is missing', () => marks.markAs(7), [seen(1), seen(2), seen(7)]],
  ['a mark can be taken back', () => marks.markAs([2], false), [seen(1), unseen(2)]],
  [
    'appending adds each id once',
    () => marks.append([2, '2', '2']),
    [seen(1), seen(2), unseen('2')],
  ],
  ['removing leaves the others', () => marks.remove(1), [seen(2)]],
])('%s', (_, change, state) => {
  change();
  expect(marks.state).toEqual(state);
});

test.each(['', '{', 'null', '{"id":1}', '[null]'])('a saved %j reads as no marks', (text) => {
  marks.STORAGE.set(marks.KEY, text);
  expect(marks.isSeen(1)).toBe(false);
  marks.markAs(1);
  expect(marks.state).toEqual([seen(1)]);
});

test('nothing is written after a sign-out', () => {
  syncStore(setupStore());
  marks.clear();
  marks.markAs([1, 2]);
  expect(marks.STORAGE.getString(marks.KEY)).toBeUndefined();
});
