import { QueryClientProvider } from '@tanstack/react-query';
import { renderToStaticMarkup } from 'react-dom/server';
import { Provider } from 'react-redux';
import { afterEach, expect, test } from 'vitest';
import { queryClient } from '@/core/queryCache';
import type { RawBrand, RawLocation } from '@/store/records/catalog';
import { setupStore } from '@/store/store';
import { useLocationOpenStatus } from './openNow';

afterEach(() => queryClient.clear());

const brand = { slug: 'olive-bar', tagIds: [], location_ids: [1, 2] } as unknown as RawBrand;
const location = (id: number, openDays?: string) =>
  ({ id, brandSlug: 'olive-bar', tagIds: [], location: {}, openDays }) as unknown as RawLocation;

const { brands } = setupStore().getState();
const store = setupStore({
  brands: {
    ...brands,
    brands: { 'olive-bar': brand },
    locations: { 1: location(1, '1111111'), 2: location(2) },
  },
});

const Status = ({ id }: { id?: number }) => useLocationOpenStatus(id);

const statusOf = (id?: number) =>
  renderToStaticMarkup(
    <QueryClientProvider client={queryClient}>
      <Provider store={store}>
        <Status id={id} />
      </Provider>
    </QueryClientProvider>,
  );

const WITH_DAYS = 1;
const WITHOUT_DAYS = 2;

test.each([
  ['in no list', [], [], [], 'closed', 'unknown'],
  ['open', [1, 2], [], [], 'open', 'open'],
  ['open and closing soon', [1, 2], [1, 2], [], 'closeSoon', 'unknown'],
  ['opening soon', [], [], [1, 2], 'openingSoon', 'unknown'],
])('%s', (_, locations, closingSoon, openingSoon, withDays, withoutDays) => {
  queryClient.setQueryData(['open-now'], { locations, closingSoon, openingSoon, expiresAt: '' });
  expect(statusOf(WITH_DAYS)).toBe(withDays);
  expect(statusOf(WITHOUT_DAYS)).toBe(withoutDays);
  expect(statusOf()).toBe('unknown');
});

test('without any answer yet nothing is known', () => {
  expect(statusOf(WITH_DAYS)).toBe('unknown');
});
