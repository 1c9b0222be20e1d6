import { SavoraError } from '@/core/api/errors';
import type { MoneyKind } from './attempts';

const names: Record<MoneyKind, string> = {
  bill: 'payment',
  order: 'order',
  'top-up': 'purchase',
  plan: 'purchase',
  gift: 'gift',
  tab: 'tab',
  scan: 'payment',
};

/** For a press that has found out about another one, and has sent nothing. */
export function earlierWentThrough(kind: MoneyKind = 'bill') {
  const news = new SavoraError(
    'You’ll find it in your history. Nothing was charged for this one: if you want it too, please try again.',
    `Your earlier ${names[kind]} went through`,
  );
  news.isGoodNews = true;
  return news;
}

const STILL_CHECKING = 'still_checking';

export const isStillChecking = (failure: unknown) =>
  SavoraError.fromUnknown(failure).type === STILL_CHECKING;

/** For a member who has waited long enough for a payment that the server has, and hasn't ended. */
export const stillChecking = () =>
  new SavoraError(
    'We don’t know yet whether it went through, and will tell you here as soon as we do.',
    'Still checking your payment',
    STILL_CHECKING,
  );

/** For a press that has sent nothing, since another one may still be booked. */
export const earlierStillRuns = () =>
  new SavoraError(
    'Nothing was charged for this one. Please try again in a few minutes.',
    'We’re still checking your earlier payment',
  );

/** Without a note of it the app couldn't tell after a restart whether it was charged. */
export const notSaved = () =>
  new SavoraError(
    'Nothing was charged. Please free up some space on your phone, then try again.',
    'Your phone’s storage is full',
  );
