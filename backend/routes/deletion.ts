import type { Hono } from 'hono';
import type { DeletionQuery, DeletionReply } from '@/account/settings/useDeleteVerificationForm';
import { issueGift } from '../books/gifts';
import { booksOf } from '../books/ledger';
import type { Member } from '../data/members';
import type { Backend } from '../state';
import { forMember, refuse } from './replies';
import { CODE, PASSWORD } from './verifications';

/** The password brings a token, and the code with the newest token deletes the account. */
export function addDeletionRoutes(app: Hono, backend: Backend) {
  app.delete(
    '/api/v5/current_user',
    forMember(backend, (c, member) => {
      const { email, password, code, token }: Partial<DeletionQuery> = c.req.query();
      if (email !== member.user.email || password !== (member.password ?? PASSWORD))
        return refuse(c, 422, ['Uh Oh', 'This password is wrong.', 'invalid_password']);
      if (code === undefined) {
        member.deletionToken = `deletion-${booksOf(backend, member).nextId()}`;
        return c.json({ token: member.deletionToken } satisfies DeletionReply);
      }
      if (code !== CODE || !token || token !== member.deletionToken)
        return refuse(c, 422, ['Uh Oh', 'This code is wrong.', 'invalid_code']);
      turnBalancesIntoGifts(backend, member);
      const { state } = backend;
      state.members = Object.fromEntries(
        Object.entries(state.members).filter(([, other]) => other !== member),
      );
      state.formerMembers.push(member);
      return c.json({});
    }),
  );
}

function turnBalancesIntoGifts(backend: Backend, member: Member) {
  const books = booksOf(backend, member);
  const cash = { name: 'Savora Cash', account_type: 'cash', group_ids: [] };
  for (const { name, account_type, group_ids } of [cash, ...member.wallet.accounts]) {
    const cents = books.balance(account_type);
    if (cents <= 0) continue;
    books.moveBalance(account_type, -cents);
    issueGift(
      backend,
      member,
      { name: member.user.first_name, message: 'The balance of your account', cents },
      {
        title: name,
        account_type: account_type === 'cash' ? 'pass' : account_type,
        group_id: group_ids[0],
      },
    );
  }
}
