/*
 * Checks that a search without results is repeated by the hook itself when its list fills.
 */
import { act } from 'react';
import { expect, test } from 'vitest';
import { renderHook } from '@/core/hooks/renderHook';
import { useQuickSearch } from './useQuickSearch';

type Named = { name: string };

const none: Named[] = [];
const useSearch = (list: Named[]) => useQuickSearch(list, ['name']);

test('a text that is typed before the list has come is looked up in it', () => {
  const { latest, render } = renderHook(useSearch, none);
  act(() => void latest().searchQuery('osteria'));
  expect(latest().noResults).toBe(true);

  // The length goes from 0 to 2, which sets off the second search; nobody calls searchQuery again.
  render([{ name: 'Maison Verte' }, { name: 'Osteria Lucia' }]);
  expect(latest()).toMatchObject({ results: [{ name: 'Osteria Lucia' }], noResults: false });
});
