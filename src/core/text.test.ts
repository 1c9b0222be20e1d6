/*
 * Pins the exact output of the small helpers for lists, parentheses, base64, dates and rounding.
 * Each case calls its helper directly and leaves nothing behind for the next, so the order of the
 * tests doesn't matter.
 */
import { DateTime } from 'luxon';
import { expect, test } from 'vitest';
import { decodeBase64, isBase64, utoa } from './base64';
import {
  castLocalTimeZone,
  convertLocalDateStringToISO,
  formatDateMMDDYY,
  formatLongDate,
} from './dates';
import { roundDownToNearestTenth } from './numbers';
import { formatArrayToTextList, formatTextWithParentheses, wrapTextInParentheses } from './text';

test.each([
  [[], ''],
  [['Ann'], 'Ann'],
  [['Ann', 'Bob'], 'Ann & Bob'],
  [['Ann', 'Bob', 'Cem'], 'Ann, Bob & Cem'],
])('%j as a list in a sentence', (texts, list) => {
  expect(formatArrayToTextList(texts)).toBe(list);
});

// The zero-width spaces are written as escapes, since they would not show in a failing comparison
// or in the source.
test('a parenthesis clings to its text', () => {
  expect(wrapTextInParentheses('a')).toBe('(\u200Ba\u200B)');
  expect(formatTextWithParentheses('a (b) (c)')).toBe('a (\u200Bb\u200B) (\u200Bc\u200B)');
});

// The emoji lies outside Latin-1, which plain btoa refuses, so this round trip needs the text
// turned into bytes first.
test('base64 carries any letter there and back', () => {
  expect(utoa('40.71,-74.01')).toBe('NDAuNzEsLTc0LjAx');
  expect(decodeBase64(utoa('Café 🍝'))).toBe('Café 🍝');
});

test.each([
  ['dW5kZWZpbmVk', true],
  ['   ', false],
  ['', false],
  ['not base64!', false],
])('is %j base64: %s', (text, answer) => {
  expect(isBase64(text)).toBe(answer);
});

// The same digits are read month first for US, giving 5 April, and day first for NZL, giving 4
// May.
test.each([
  ['04/05/2024', 'US', '2024-04-05'],
  ['04/05/2024', 'NZL', '2024-05-04'],
])('%s typed in %s is %s', (typed, country, date) => {
  expect(convertLocalDateStringToISO(typed, country)).toBe(date);
});

// 12 takes "th" though it ends in 2, so the last digit alone can't choose the ending.
test.each([
  [1, 'January 1st, 2025'],
  [2, 'January 2nd, 2025'],
  [12, 'January 12th, 2025'],
  [23, 'January 23rd, 2025'],
  [30, 'January 30th, 2025'],
])('day %s of a month in full', (day, text) => {
  expect(formatLongDate(new Date(2025, 0, day))).toBe(text);
});

test('a date is written in UTC, and a wall clock keeps its time when its zone changes', () => {
  // 23:30 at five hours behind UTC is 04:30 on the next day, which is 1 March even in a leap year.
  expect(formatDateMMDDYY(DateTime.fromISO('2024-02-29T23:30:00-05:00'))).toBe('03/01/24');
  const moved = castLocalTimeZone(DateTime.fromISO('2024-07-01T18:00:00', { zone: 'Asia/Tokyo' }));
  expect(moved.toFormat('HH:mm')).toBe('18:00');
  expect(moved.toFormat('ZZ')).toBe(DateTime.local().toFormat('ZZ'));
});

// Down means towards minus infinity: cutting off the digits of -0.01 would give zero, not -0.1.
test.each([
  [4.99, 4.9],
  [-0.01, -0.1],
])('%s down to a tenth is %s', (value, tenth) => {
  expect(roundDownToNearestTenth(value)).toBe(tenth);
});
