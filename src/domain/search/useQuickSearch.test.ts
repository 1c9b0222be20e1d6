import { act } from 'react';
import { expect, test } from 'vitest';
import { renderHook } from '@/core/hooks/renderHook';
import { useQuickSearch } from './useQuickSearch';

test('a text that is typed before the list has come is looked up in it', () => {
  const useSearch = (list: { name: string }[]) => useQuickSearch(list, ['name']);
  const { latest, render } = renderHook(useSearch, []);
  act(() => void latest().searchQuery('osteria'));
  expect(latest().noResults).toBe(true);

  render([{ name: 'Maison Verte' }, { name: 'Osteria Lucia' }]);
  expect(latest()).toMatchObject({ results: [{ name: 'Osteria Lucia' }], noResults: false });
});
