import { expect, test } from 'vitest';
import {
  initialStack,
  nextPage,
  type PagerPage,
  pagesAbove,
  popPages,
  push,
  removePages,
  replaceTop,
} from './pageStack';

const road = ['SelectLocation', 'TicketSelector', 'Gratuity', 'Review'];
const keys = (stack: PagerPage[]) => stack.map(({ pageKey }) => pageKey);

test.each([
  ['without a page to start on', undefined, ['SelectLocation']],
  ['up to the page to start on', 'Gratuity', ['SelectLocation', 'TicketSelector', 'Gratuity']],
  ['on a page that is not on the list', 'AddCard', ['SelectLocation']],
])('opens %s', (_, initialPage, stack) => {
  expect(keys(initialStack(road, initialPage))).toEqual(stack);
});

test('has nothing to open on an empty list', () => {
  expect(initialStack([], 'Review')).toEqual([]);
});

const start = initialStack(road, 'TicketSelector');
const aside = push(start, { pageKey: 'AddCard', isFork: true });
test.each([
  ['the page after the top one', start, road, 'Gratuity'],
  ['the same from a page beside the list', aside, road, 'Gratuity'],
  [
    'the same when the list page was opened by name',
    push(start, { pageKey: 'Review', isFork: true }),
    road,
    'Gratuity',
  ],
  [
    'a list page again whose place another page took',
    replaceTop(start, { pageKey: 'AddCard', isFork: true }),
    road,
    'TicketSelector',
  ],
  ['what the list says now', start, ['SelectLocation', 'Review'], 'Review'],
  ['none at the end', initialStack(road, 'Review'), road, undefined],
])('next comes %s', (_, stack, list, next) => {
  expect(nextPage(stack, list)).toBe(next);
});

test.each([
  [1, ['SelectLocation', 'TicketSelector']],
  [2, ['SelectLocation']],
  [5, ['SelectLocation']],
])('going back %i leaves at least one page', (count, rest) => {
  expect(keys(popPages(aside, count))).toEqual(rest);
});

const twice = push(push(aside, { pageKey: 'TicketSelector' }), { pageKey: 'Review' });
test.each([
  ['the first page', 'SelectLocation', 4],
  ['the nearer of two', 'TicketSelector', 1],
  ['the top page', 'Review', 0],
  ['a page that is not open', 'Gratuity', 0],
])('the way back to %s', (_, pageKey, count) => {
  expect(pagesAbove(twice, pageKey)).toBe(count);
});

test('a removed page leaves wherever it stands', () => {
  expect(keys(removePages(aside, 'TicketSelector'))).toEqual(['SelectLocation', 'AddCard']);
});
