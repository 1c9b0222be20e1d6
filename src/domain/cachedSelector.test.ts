/*
 * Checks when cachedSelector computes again, when it gives a former list back, and that it doesn't
 * keep old results alive. Each test builds its own store and selector, because the cache lives
 * inside the selector. Most checks compare by identity, as an equal copy would hide a lost cache
 * hit.
 */
import { setFlagsFromString } from 'node:v8';
import { runInNewContext } from 'node:vm';
import { expect, test } from 'vitest';
import { setCashBalance } from '@/store/cashSlice';
import { setupStore } from '@/store/store';
import { setBrandVisits } from '@/store/visitsSlice';
import { cachedSelector } from './cachedSelector';

const visits = (...slugs: string[]) =>
  Object.fromEntries(slugs.map((brand) => [brand, { brand, visits: 1 }]));

test('it works only when an input has changed', () => {
  const store = setupStore();
  let runs = 0;
  const selectDoubled = cachedSelector([({ cash }) => cash.balance], (balance) => {
    runs += 1;
    return { doubled: balance * 2 };
  });
  const first = selectDoubled(store.getState());
  // The state object is new but the balance is not, so the second level of the cache answers and
  // runs stays at 1.
  store.dispatch(setBrandVisits(visits('thai')));
  expect(selectDoubled(store.getState())).toBe(first);
  expect(runs).toBe(1);

  store.dispatch(setCashBalance(5));
  expect(selectDoubled(store.getState())).toEqual({ doubled: 10 });
});

// Spreading makes a new outer object, so the list is computed again; its first record then leads
// to the former list, and the same records in the same order bring that one back.
test('a new list of the same records is the former one', () => {
  const store = setupStore();
  const selectVisited = cachedSelector([({ visits }) => visits.brands], (brands) =>
    Object.values(brands),
  );
  const visited = visits('thai', 'pizza');
  store.dispatch(setBrandVisits(visited));
  const first = selectVisited(store.getState());
  store.dispatch(setBrandVisits({ ...visited }));
  expect(selectVisited(store.getState())).toBe(first);
  store.dispatch(setBrandVisits({ ...visited, ...visits('bar') }));
  expect(selectVisited(store.getState())).toHaveLength(3);
});

// Texts and numbers can't be keys of a WeakMap, so such a list is compared with the latest one
// only. As numbers, thai and pizza give 4 and 5; with bar the list becomes 4 and 3 and must be
// new.
test.each([
  ['texts', (slug: string) => slug],
  ['numbers', (slug: string) => slug.length],
])('a new list of the same %s is the former one', (_, toValue) => {
  const store = setupStore();
  const selectValues = cachedSelector([({ visits }) => visits.brands], (brands) =>
    Object.keys(brands).map((slug) => toValue(slug)),
  );
  store.dispatch(setBrandVisits(visits('thai', 'pizza')));
  const first = selectValues(store.getState());
  store.dispatch(setBrandVisits(visits('thai', 'pizza')));
  expect(selectValues(store.getState())).toBe(first);
  store.dispatch(setBrandVisits(visits('thai', 'bar')));
  expect(selectValues(store.getState())).toEqual([toValue('thai'), toValue('bar')]);
});

test('what was made of a replaced slice is let go', async () => {
  setFlagsFromString('--expose-gc');
  // The flag affects only contexts created after it is set, so gc is fetched from a fresh one.
  const collectGarbage: () => void = runInNewContext('gc');
  const store = setupStore();
  const selectSummary = cachedSelector(
    [({ cash }) => cash.balance, ({ visits }) => visits.brands],
    (balance, brands) => ({ balance, brands }),
  );
  // Both inputs change each time, and only a WeakRef leaves the function, so the test itself holds
  // no summary.
  const change = (balance: number) => {
    store.dispatch(setCashBalance(balance));
    store.dispatch(setBrandVisits(visits(`brand ${balance}`)));
    return new WeakRef(selectSummary(store.getState()));
  };
  const former = [change(1), change(2), change(3)];
  const latest = change(4);
  // A WeakRef's target stays alive until the current job ends, so a timer has to pass before
  // collecting.
  await new Promise((resolve) => setTimeout(resolve));
  collectGarbage();
  expect(former.map((summary) => summary.deref())).toEqual([undefined, undefined, undefined]);
  // The store still holds the latest brands, the weak key under which this summary is cached.
  expect(latest.deref()).toMatchObject({ balance: 4 });
});
