import { expect, test } from 'vitest';
import type { RecordId, TabStatus } from '@/store/records/transaction';
import type { OpenTabTransaction } from '../history/openTabTransaction';
import { findCardErrors, findTransitions, tabPollInterval } from './tabWatch';

const declined = 'stripe_error_no_holds';

const tab = (status: TabStatus) => ({ id: 7, status }) as OpenTabTransaction;

const tracking = (lastAlertedAsOpen: boolean) =>
  new Map([[7, { createdAt: 0, code: '417902', lastAlertedAsOpen }]]);

test('a failed card is told once, and again after the tab has recovered', () => {
  const polls: TabStatus[] = ['open', declined, declined, 'open', 'stripe_error_pending_holds'];
  let known: RecordId[] = [];
  const alerts = polls.map((status) => {
    const { toAlert, alertedIds } = findCardErrors([tab(status)], known);
    known = alertedIds;
    return toAlert.length;
  });
  expect(alerts).toEqual([0, 1, 0, 0, 1]);
});

test.each<[TabStatus | undefined, boolean, string[]]>([
  [undefined, false, []],
  ['created', false, []],
  ['open', false, ['confirm']],
  ['closed', false, ['confirm']],
  ['open', true, []],
  [declined, false, []],
  ['created', true, ['reset']],
  ['settled', true, ['remove']],
  ['settled', false, ['remove']],
])('a tracked tab that is %s, confirmed before: %s', (status, wasConfirmed, steps) => {
  const transitions = findTransitions(tracking(wasConfirmed), status ? [tab(status)] : []);
  expect(transitions.map(({ step }) => step)).toEqual(steps);
});

test.each([
  ['a tab that waits for the staff', tracking(false), false, 179_999, 5000],
  ['one that has waited three minutes', tracking(false), false, 180_000, 30_000],
  ['a confirmed one', tracking(true), true, 1000, 30_000],
  ['one of another device', new Map(), true, 1000, 30_000],
  ['no tab', new Map(), false, 1000, undefined],
])('the interval for %s', (_, tracked, hasTabsInProgress, time, interval) => {
  expect(tabPollInterval(tracked, hasTabsInProgress, time)).toBe(interval);
});
