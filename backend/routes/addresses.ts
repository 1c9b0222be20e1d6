import type { Context, Hono } from 'hono';
import type { AddressReply, AddressRequest } from '@/ordering/address/useAddresses';
import { Refused } from '../books/Refused';
import { findHouse } from '../data/gazetteer';
import type { Member } from '../data/members';
import type { Backend } from '../state';
import { forMember } from './replies';

const ADDRESSES = '/api/v5/current_user/user_addresses';

/** Where a member has orders delivered. The address that was chosen last stands first. */
export function addAddressRoutes(app: Hono, backend: Backend) {
  app.get(
    ADDRESSES,
    forMember(backend, (c, { addresses }) => c.json({ user_addresses: addresses })),
  );

  app.post(
    ADDRESSES,
    forMember(backend, (c, member) => save(c, member, ++backend.state.lastId)),
  );

  app.put(
    `${ADDRESSES}/:id`,
    forMember(backend, (c, member) => save(c, member, ownId(c, member))),
  );

  app.delete(
    `${ADDRESSES}/:id`,
    forMember(backend, (c, member) => {
      member.addresses = others(member, ownId(c, member));
      return c.json({});
    }),
  );
}

const others = ({ addresses }: Member, id: number) => addresses.filter((one) => one.id !== id);

function ownId(c: Context, { addresses }: Member): number {
  const id = Number(c.req.param('id'));
  if (addresses.some((address) => address.id === id)) return id;
  throw new Refused(404, ['Address not found', 'This address was deleted.', 'address_not_found']);
}

async function save(c: Context, member: Member, id: number) {
  const { address, ...details } = (await c.req.json<AddressRequest>()).user_address;
  const house = findHouse(address);
  if (!house)
    throw new Refused(422, ['Unknown address', 'No such house is known.', 'invalid_address']);
  const saved = { id, ...house, ...details };
  member.addresses = [saved, ...others(member, id)];
  return c.json<AddressReply>({ user_address: saved });
}
