import { act } from 'react';
import { beforeEach, expect, test, vi } from 'vitest';
import { IssueType, offeredIssueTypes } from '@/account/help/issueTypes';
import { type IssueForm, useReportIssue } from '@/account/help/reportIssueApi';
import { required } from '@/core/wire';
import { clearUserData } from '@/domain/member/clearUserData';
import { selectLocation } from '@/domain/selectors';
import { transformTransaction } from '@/payment/history/historyRecords';
import { store } from '@/store/store';
import { noAmount, parseCurrencyInput } from '@/ui/fields/currencyInput';
import type { BackendControl } from '../../backend/controlClient';
import { backendInProcess } from '../inProcess';
import { outcome, screenWith, signInAs } from '../memberInProcess';

const withError = vi.hoisted(() => vi.fn());
vi.mock('@/ui/alert/useAlert', () => ({ useAlert: () => ({ withError }) }));

let backend: BackendControl;

beforeEach(async () => {
  backend = backendInProcess();
  withError.mockClear();
  await signInAs(backend, 'ana');
});

type Entry = (form: IssueForm) => void;

const notes: Entry = (form) => form.setNotes(' ');
const place: Entry = (form) => form.setLocation(required(selectLocation(store.getState(), 10001)));
const amount: Entry = (form) => form.setBillAmount(parseCurrencyInput(41.5));
const emptiedAmount: Entry = (form) => form.setBillAmount(noAmount);

const order = transformTransaction({ id: 9001, location_id: 10002 });

function filledIn(type: string | undefined, entries: Entry[], creditTransaction?: typeof order) {
  const form = screenWith(() => useReportIssue(type, { creditTransaction }));
  for (const enter of entries) act(() => enter(form()));
  return form;
}

async function sent(form: () => IssueForm) {
  await outcome(form().onSubmit);
  return (await backend.state()).supportTickets.at(-1);
}

test.each([
  ['US', false, [IssueType.refusesTolvo]],
  ['US', true, [IssueType.refusesSavora]],
  ['NZL', false, [IssueType.order, IssueType.refusesTolvo, IssueType.offer]],
])('in %s, as Tolvo %s, all types are offered but %j', (country, isTolvo, leftOut) => {
  const offered = offeredIssueTypes(country, isTolvo);
  expect(Object.values(IssueType).filter((type) => !offered.includes(type))).toEqual(leftOut);
});

test.each<[string, string | undefined, Entry[], boolean]>([
  ['no type', undefined, [notes], false],
  ['no notes', IssueType.bug, [], false],
  ['a blank as notes', IssueType.bug, [notes], true],
  ['a bill without its place', IssueType.dineIn, [notes], false],
  ['a bill with its place', IssueType.dineIn, [notes, place], true],
  ['a refund without an amount', IssueType.refund, [notes, place], false],
  ['a refund without a place', IssueType.refund, [notes, amount], false],
  ['a refund whose amount was emptied', IssueType.refund, [notes, place, emptiedAmount], true],
])('%s', (_, type, entries, isValid) => {
  expect(filledIn(type, entries)().isValidReport).toBe(isValid);
});

test('a report names the member, the bill and the phone', async () => {
  const form = filledIn(IssueType.refund, [notes, place, amount], order);
  expect(await sent(form)).toEqual({
    user_id: store.getState().user.id,
    email: 'ana@savora.example',
    name: 'Ana Morales',
    guest_name: 'Ana Morales',
    guest_email: 'ana@savora.example',
    issue_type: 'Request a refund',
    location_id: 10001,
    bill_amount: 41.5,
    check_number: '',
    transaction_id: 9001,
    notes: ' ',
    app_type: 'user',
    app_platform: 'android',
    app_version: '1.0.0 (1)',
    os_version: 34,
    device_brand: 'Browser',
    api_level: 34,
  });
  expect(form().submitted).toBe(true);
});

test('without a chosen place it is the order’s, and an emptied amount is left out', async () => {
  const ticket = await sent(filledIn(IssueType.order, [notes, emptiedAmount], order));
  expect(ticket?.location_id).toBe(10002);
  expect(ticket).not.toHaveProperty('bill_amount');
});

test('a name is made of the parts that there are', async () => {
  await backend.change({ members: { ana: { user: { last_name: null } } } });
  await signInAs(backend, 'ana');
  expect((await sent(filledIn(IssueType.bug, [notes])))?.name).toBe('Ana');
});

test('before the sign-in a report names nobody', async () => {
  await clearUserData();
  const ticket = await sent(filledIn(IssueType.bug, [notes]));
  expect(Object.keys(required(ticket)).join()).not.toMatch(/user_id|email|name/);
});

test.each([
  [{ status: 200, body: { success: false } }, "We couldn't submit your request"],
  [{ status: 200, body: null }, "We couldn't submit your request"],
  [{ answer: 'empty' as const }, "We couldn't submit your request"],
  [{ answer: 'cut off' as const }, 'We could not connect'],
  [{ status: 500 }, 'system issue'],
])('the answer %j is a failure, and the form keeps its notes', async (fault, words) => {
  await backend.fail({ path: '*/support_requests', ...fault });
  const form = filledIn(IssueType.bug, [notes]);
  expect(await outcome(form().onSubmit)).toContain(words);
  expect(withError).toHaveBeenCalledOnce();
  expect(form()).toMatchObject({ submitted: false, loading: false, notes: ' ' });
});
