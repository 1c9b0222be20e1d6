import { act } from 'react';
import { beforeEach, expect, test, vi } from 'vitest';
import eventLogger from '@/core/events/EventLogger';
import { renderHook } from '@/core/hooks/renderHook';
import { queryClient } from '@/core/queryCache';
import { clearUserData } from '@/domain/member/clearUserData';
import { useFavoriteBrands } from '@/home/feed/useFavoriteBrands';
import { setupStore, syncStore } from '@/store/store';
import type { BackendControl } from '../../backend/controlClient';
import { backendInProcess, pass } from '../inProcess';

const toast = vi.hoisted(() => ({ showToast: vi.fn() }));
vi.mock('@/ui/feedback/toast', () => ({ useToast: () => toast }));

const LIST = '/api/v5/current_user/brands/favorites/';
const [LUCIA, KOYO, NOODLES] = ['osteria-lucia', 'sushi-koyo', 'noodle-republic'];

let backend: BackendControl;
let card: () => ReturnType<typeof useFavoriteBrands>;

const wait = (milliseconds = 5000) => act(() => pass(milliseconds));
const press = (change: () => Promise<void>) => act(() => void change());
const onServer = async (name = 'ana') => (await backend.state()).members[name]?.favorites;

beforeEach(async () => {
  backend = backendInProcess();
  await backend.change({ members: { ana: { favorites: [LUCIA, KOYO] } } });
  queryClient.clear();
  toast.showToast.mockClear();
  syncStore(setupStore({ user: { token: 'token-ana' } }));
  card = renderHook(useFavoriteBrands, undefined).latest;
  await wait();
});

test('a heart shows at once, and is saved and logged', async () => {
  const log = vi.spyOn(eventLogger, 'log');
  press(() => card().save(NOODLES, 7));
  expect(card().brandSlugs).toEqual([LUCIA, KOYO, NOODLES]);
  await wait();
  expect(await onServer()).toEqual([LUCIA, KOYO, NOODLES]);
  expect(log.mock.lastCall?.slice(0, 2)).toMatchObject([
    'favorite_location',
    { project_location_id: 7, favorites_count: 3 },
  ]);
});

test('more cards ask the server for nothing more', async () => {
  renderHook(useFavoriteBrands, undefined);
  await wait();
  expect(await backend.requests(LIST)).toHaveLength(1);
});

test.each([
  ['the list can’t be read again', { path: LIST, status: 500 }],
  ['the reply lacks the list', { path: LIST + NOODLES, booked: true, status: 200, body: {} }],
])('a saved heart stays when %s', async (_, fault) => {
  await backend.fail(fault);
  press(() => card().save(NOODLES));
  await wait();
  expect(card().brandSlugs).toEqual([LUCIA, KOYO, NOODLES]);
  expect(toast.showToast).not.toHaveBeenCalled();
});

test('a refusal undoes its own change, and none made meanwhile', async () => {
  await backend.fail({ path: LIST + LUCIA, status: 500, delay: 3000 });
  press(() => card().remove(LUCIA));
  press(() => card().save(NOODLES));
  await wait(1000);
  expect(card().brandSlugs).toEqual([KOYO, NOODLES]);
  await wait();
  expect(card().brandSlugs).toEqual([LUCIA, KOYO, NOODLES]);
  expect(toast.showToast).toHaveBeenCalledOnce();
});

test('of two quick presses the server keeps the second', async () => {
  await backend.fail({ path: LIST + NOODLES, delay: 3000, times: 1 });
  press(() => card().save(NOODLES));
  press(() => card().remove(NOODLES));
  await wait();
  expect(await onServer()).toEqual([LUCIA, KOYO]);
  expect(card().isFavorite(NOODLES)).toBe(false);
});

test('a slow read from before a change doesn’t undo it', async () => {
  await backend.fail({ path: LIST, booked: true, delay: 3000, times: 1 });
  press(() => card().remove(KOYO));
  await wait(1000);
  press(() => card().save(NOODLES));
  await wait();
  expect(card().brandSlugs).toEqual([LUCIA, NOODLES]);
});

test('changes on their way don’t reach the next member', async () => {
  await backend.fail({ path: LIST + LUCIA, delay: 3000, times: 1 });
  press(() => card().remove(LUCIA));
  press(() => card().save(LUCIA));
  await wait(1000);
  await act(async () => {
    await clearUserData();
    queryClient.clear();
  });
  syncStore(setupStore({ user: { token: 'token-ben' } }));
  await wait();
  expect([card().brandSlugs, await onServer('ben')]).toEqual([[], []]);
});
