import type { Context } from 'hono';
import type { ContentfulStatusCode } from 'hono/utils/http-status';
import { Refused } from '../books/Refused';
import type { Member } from '../data/members';
import type { Backend } from '../state';

/** An error as the app can show it: a title, a text for the member and a short name. */
export const refuse = (
  c: Context,
  status: ContentfulStatusCode,
  [headline, message, type]: [string, string, string],
) => c.json({ errors: [{ headline, message, error_type: type }] }, status);

export function found<Entry>(entry: Entry | undefined): Entry {
  if (entry === undefined)
    throw new Refused(404, ['Not found', 'There is no such record.', 'not_found']);
  return entry;
}

export const tokenOf = (c: Context) => c.req.header('Authorization')?.replace(/^Bearer /, '');

/** Answers signed-in members only. */
export const forMember =
  (backend: Backend, answer: (c: Context, member: Member) => Response | Promise<Response>) =>
  (c: Context) => {
    const member = backend.memberWith(tokenOf(c));
    return member
      ? answer(c, member)
      : refuse(c, 401, ['Signed out', 'Please sign in again.', 'unauthorized']);
  };
