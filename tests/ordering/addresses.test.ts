import { beforeEach, expect, test } from 'vitest';
import { renderHook } from '@/core/hooks/renderHook';
import { clearUserData } from '@/domain/member/clearUserData';
import { suggestAddresses } from '@/ordering/address/addressSearch';
import { useAddresses } from '@/ordering/address/useAddresses';
import { setupStore, store, syncStore } from '@/store/store';
import type { BackendControl } from '../../backend/controlClient';
import { backendInProcess, finish, pass } from '../inProcess';

const LIST = '/api/v5/current_user/user_addresses';
const office = {
  tag: 'Office',
  address: '120 Prince St, New York, NY, 10012',
  addressLine2: 'Floor 4',
  deliveryMethod: 'Meet at door',
  deliveryInstructions: 'Ring twice',
};

let backend: BackendControl;
let addresses: ReturnType<typeof useAddresses>;
const tags = () => store.getState().user.addresses?.map(({ tag }) => tag);

beforeEach(async () => {
  backend = backendInProcess();
  syncStore(setupStore({ user: { token: 'token-ana' } }));
  addresses = renderHook(useAddresses, undefined).latest();
  await finish(addresses.reloadAddresses());
});

test('an address is found, saved, chosen again and deleted', async () => {
  const [suggestion] = await finish(suggestAddresses('120 prin'));
  const found = await suggestion?.getAddress();
  expect(found?.label).toBe('120 Prince St, New York, NY 10012, USA');

  const saved = await finish(addresses.createAddress({ ...office, address: found?.label ?? '' }));
  expect(saved).toMatchObject({
    label: '120 Prince St, New York, 10012',
    addressLine2: 'Floor 4',
    deliveryMethod: 'Meet at door',
    deliveryInstructions: 'Ring twice',
    latitude: expect.closeTo(found?.latitude ?? 0, 5),
    longitude: expect.closeTo(found?.longitude ?? 0, 5),
  });
  expect(tags()).toEqual(['Office', 'Home']);

  const home = { ...office, tag: 'Flat', address: '84 Bedford St, New York, 10014' };
  await finish(addresses.updateAddress(801, home));
  expect(tags()).toEqual(['Flat', 'Office']);

  const deletion = addresses.deleteAddress(saved.id);
  expect(tags()).toEqual(['Flat']);
  await finish(deletion);
  expect((await backend.state()).members.ana?.addresses).toHaveLength(1);
});

test.each([
  ['fails', { status: 500 }],
  ['hangs', { answer: 'none' as const }],
])('what was saved is in the list, beside the others, when the reload %s', async (_, fault) => {
  await backend.fail({ method: 'GET', path: LIST, ...fault });
  const { id } = await finish(addresses.createAddress(office));
  expect(tags()).toEqual(['Office', 'Home']);
  await finish(addresses.updateAddress(id, { ...office, tag: 'Work' }));
  expect(tags()).toEqual(['Work', 'Home']);
});

test('a refused deletion fails, and the next reload brings the address back', async () => {
  await backend.fail({ path: `${LIST}/801`, status: 500 });
  await expect(finish(addresses.deleteAddress(801))).rejects.toThrow();
  expect(tags()).toEqual([]);
  await finish(addresses.reloadAddresses());
  expect(tags()).toEqual(['Home']);
});

test('a list that was on its way doesn’t bring a deleted address back', async () => {
  await backend.fail({ path: LIST, times: 1, delay: 3000, booked: true });
  const late = addresses.reloadAddresses();
  await pass(500);
  await finish(Promise.all([addresses.deleteAddress(801), late]));
  expect(tags()).toEqual([]);
});

test('an address that is saved during a sign-out isn’t kept on the phone', async () => {
  await backend.fail({ method: 'POST', path: LIST, delay: 3000 });
  const saving = addresses.createAddress(office);
  await pass(500);
  clearUserData();
  await finish(saving);
  expect(store.getState().user).toEqual({});
});
