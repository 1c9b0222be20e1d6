import { apiPath } from '@/core/api/apiPath';
import { SavoraAPI } from '@/core/api/SavoraAPI';
import { answersInOrder } from '@/core/async';
import { now } from '@/core/clock';
import { sessionGuard } from '@/core/session';
import { fetchUserAddresses } from '@/domain/member/currentUser';
import { type AddressRecord, transformAddress } from '@/domain/member/userRecord';
import type { Address } from '@/store/records/user';
import { store } from '@/store/store';
import { updateUser } from '@/store/userSlice';

export type AddressInput = {
  /** The nickname. */
  tag: string;
  /** Street, city and postal code on one line: the server finds the place. */
  address: string;
  addressLine2: string;
  deliveryMethod: string;
  deliveryInstructions: string;
};

export type AddressRequest = ReturnType<typeof toRequest>;
export type AddressReply = { user_address: AddressRecord };

const toRequest = (input: AddressInput) => ({
  user_address: {
    address: input.address,
    address_tag: input.tag,
    address_line2: input.addressLine2,
    delivery_instructions: {
      details: input.deliveryInstructions,
      delivery_method: input.deliveryMethod,
    },
    last_selected_at: new Date(now()).toISOString(),
  },
});

const pathOf = (id: number) => apiPath`/api/v5/current_user/user_addresses/${id}`;

/** The list page and every save wait for a reload. */
const RELOAD_LIMIT = 10_000;

const stored = () => store.getState().user.addresses ?? [];

const addressAnswers = answersInOrder();

/** The list after a change of the member's. One that was asked for before doesn't undo it. */
function keep(addresses: Address[]) {
  addressAnswers.outdate();
  store.dispatch(updateUser({ addresses }));
}

/** Tells whether the server has answered. Without an answer the list stays as it is. */
async function reloadAddresses(): Promise<boolean> {
  const isCurrent = sessionGuard();
  const isNewest = addressAnswers.ask();
  const addresses = await SavoraAPI()
    .withTimeout(fetchUserAddresses(), RELOAD_LIMIT)
    .catch(() => undefined);
  if (addresses && isCurrent() && isNewest()) store.dispatch(updateUser({ addresses }));
  return addresses !== undefined;
}

/** Whoever gets the address finds it in the member's list, also when the reload has failed. */
async function save(request: Promise<{ data: AddressReply }>): Promise<Address> {
  const isCurrent = sessionGuard();
  const saved = transformAddress((await request).data.user_address);
  if (isCurrent()) await reloadAddresses();
  if (isCurrent()) keep(withAddress(stored(), saved));
  return saved;
}

const withAddress = (addresses: Address[], saved: Address) =>
  addresses.some(({ id }) => id === saved.id)
    ? addresses.map((address) => (address.id === saved.id ? saved : address))
    : [saved, ...addresses];

const createAddress = (input: AddressInput) =>
  save(SavoraAPI().post('/api/v5/current_user/user_addresses', toRequest(input)));

const updateAddress = (id: number, input: AddressInput) =>
  save(SavoraAPI().put(pathOf(id), toRequest(input)));

/** It leaves the list at once. After a refusal the next reload brings it back. */
async function deleteAddress(id: number): Promise<void> {
  const isCurrent = sessionGuard();
  keep(stored().filter((address) => address.id !== id));
  await SavoraAPI().delete(pathOf(id));
  if (isCurrent()) await reloadAddresses();
}

const operations = { createAddress, updateAddress, deleteAddress, reloadAddresses };

/** Changes the member's saved addresses. The list itself is `addresses` of the user. */
export const useAddresses = () => operations;
