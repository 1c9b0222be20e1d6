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
  news.look = 'success';
  return news;
}

/**
 * For a request that has gone out, and of whose end nobody can tell yet. At the table the member now decides
 * whether to pay in cash.
 */
export function stillChecking(kind: MoneyKind = 'bill') {
  const advice = kind === 'bill' ? ', so please don’t pay another way yet' : '';
  return {
    title: `Still checking your ${names[kind]}`,
    body: `It may have gone through${advice}. We’ll tell you here as soon as we know. You won’t be charged twice.`,
  };
}

/** For whoever is told later, and may have paid for something else since. */
export const didNotGoThrough = (kind: MoneyKind = 'bill') =>
  `Your earlier ${names[kind]} didn’t go through`;

/** For a member who has read that we are still checking. */
export function neverArrived(kind: MoneyKind = 'bill') {
  const what = kind === 'tab' ? 'open tab' : 'charge for it';
  // The gift may have been made since, with its recipient's name corrected.
  const advice = kind === 'gift' ? 'If you still want it, please try again' : 'Please try again';
  return new SavoraError(
    `We found no ${what}. ${advice}.`,
    `Your last ${names[kind]} didn’t go through`,
  );
}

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
