import { act } from 'react';
import { expect, test, vi } from 'vitest';
import { renderHook } from '@/core/hooks/renderHook';
import { setupStore, syncStore } from '@/store/store';
import { getSuggestedRegion, suggestAddresses } from './addressSearch';
import { useAddressSearch } from './useAddressSearch';

// As on iOS. The way of Android and the browser is tested against the local backend.
const completer = vi.hoisted(() => ({ kind: 'completer', complete: vi.fn(), regionOf: vi.fn() }));
vi.mock('@/platform/position/places', () => ({ places: completer }));

const bedford = '84 Bedford St, New York, NY, United States';
const region = { latitude: 40.7, longitude: -74, latitudeDelta: 0.01, longitudeDelta: 0.01 };

test.each([
  ['a member in the US looks there first', 'US', [bedford], ['84 Bed, USA']],
  ['and then anywhere', 'US', [], ['84 Bed, USA', '84 Bed']],
  ['any other member looks anywhere', 'NZL', [], ['84 Bed']],
])('%s', async (_, country, found, asked) => {
  syncStore(setupStore({ user: { country } }));
  completer.complete.mockReset().mockResolvedValue(found);
  await suggestAddresses('84 Bed', region);
  expect(completer.complete.mock.calls).toEqual(asked.map((text) => [text, region]));
});

test('the labels lose the country, the address keeps it, also when its place isn’t found', async () => {
  completer.complete.mockResolvedValue([bedford, 'Paris']);
  completer.regionOf.mockResolvedValueOnce(region).mockRejectedValue(new Error('No such place'));
  const [street, town] = await suggestAddresses('any');
  expect(street?.label).toBe('84 Bedford St, New York, NY');
  expect(street?.getLabels()).toEqual({
    primaryLabel: '84 Bedford St',
    secondaryLabel: 'New York, NY',
  });
  expect(await street?.getAddress()).toEqual({ label: bedford, latitude: 40.7, longitude: -74 });
  expect(town?.getLabels()).toEqual({ primaryLabel: 'Paris' });
  expect(await town?.getAddress()).toEqual({ label: 'Paris' });
});

test('a place whose look-up hangs passes for one that isn’t found', async () => {
  vi.useFakeTimers();
  completer.regionOf.mockReturnValue(new Promise(() => {}));
  const region = getSuggestedRegion(bedford);
  await vi.advanceTimersByTimeAsync(15_000);
  vi.useRealTimers();
  expect(await region).toBeUndefined();
});

test('a late answer doesn’t replace a newer one, and a failure leaves no results', async () => {
  let answer = (_: string[]) => {};
  const slow = new Promise((resolve) => {
    answer = resolve;
  });
  completer.complete.mockReturnValueOnce(slow).mockResolvedValueOnce(['Boston']);
  const { latest } = renderHook(useAddressSearch, undefined);
  const older = latest().search('B');
  await act(() => latest().search('Bos'));
  answer(['Brooklyn']);
  await act(() => older);
  expect(latest().results.map(({ label }) => label)).toEqual(['Boston']);

  completer.complete.mockRejectedValue(new Error('No connection'));
  await act(() => latest().search('Bost'));
  expect(latest().results).toEqual([]);
});
