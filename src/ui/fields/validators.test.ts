/*
 * Checks the form validators, which answer true for a good value and otherwise false or a message.
 * toBe compares strictly, so a case also fixes which of the two a bad value gets. The birthday
 * cases depend on a shared clock, which they set before the check and which is set back after each
 * test.
 */
import { afterEach, expect, test } from 'vitest';
import { setClock } from '@/core/clock';
import {
  createEmailValidator,
  validateBirthday,
  validateGiftCode,
  validateHasValue,
  validateName,
  validatePassword,
  validatePhoneNumber,
} from './validators';

afterEach(() => setClock());

// An empty address or a wrong ending is caught before the form is tested, and so gets the general
// message.
test.each([
  ['ann@example.com', [], true],
  ['ann.o-neil+food@mail.example.co.nz', [], true],
  ['', [], 'Please enter a valid email address'],
  ['ann@example', [], 'Email is not valid'],
  ['ann example@example.com', [], 'Email is not valid'],
  ['ann@campus.edu', ['campus.edu', 'college.edu'], true],
  ['ann@example.com', ['campus.edu'], 'Please enter a valid email address'],
])('e-mail address %j with the endings %j', (address, endings, result) => {
  expect(createEmailValidator(endings)(address)).toBe(result);
});

test.each([
  ['', false],
  ['a ', true],
  [' a', 'No spaces allowed'],
])('value %j', (value, result) => expect(validateHasValue(value)).toBe(result));

// Digits are looked for first, then symbols, then emojis, among which the bar "|" counts.
test.each([
  ["Anne-Marie O'Neil", true],
  ['Zoë', true],
  [undefined, false],
  ['  ', false],
  ['Ann 2', 'No numbers allowed'],
  ['Ann!', 'No symbols allowed'],
  ['Ann 🚀', 'No emojis allowed'],
  ['Ann | Bob', 'No emojis allowed'],
])('name %j', (name, result) => expect(validateName(name)).toBe(result));

// Digits are counted without country code and leading 0: "0412 345 678" has 9, as AUS needs.
test.each([
  ['(415) 555-0132', 'US', true],
  ['+1 415 555 0132', 'US', true],
  ['415 555 013', 'US', false],
  ['415 555 0132', 'CAN', true],
  ['0412 345 678', 'AUS', true],
  ['0412 345 67', 'AUS', false],
  ['03 345 6789', 'NZL', true],
  ['021 123 45678', 'NZL', true],
  ['021 1234', 'NZL', false],
  ['', 'US', false],
  ['no number', 'US', false],
])('phone number %j in %s', (number, country, result) => {
  expect(validatePhoneNumber(number, country)).toBe(result);
});

const passwordRule = 'Password must contain a number and be 8 or more characters.';
test.each([
  ['', false],
  ['abcdefg1', true],
  ['abcdefgh', passwordRule],
  ['abc1', passwordRule],
])('password %j', (password, result) => expect(validatePassword(password)).toBe(result));

// A text that is not 10 characters long, such as "1990-4-30" with 9, gets false and no message.
test.each([
  ['1990-04-30', 'US', true],
  ['1990-04-31', 'US', 'Date must be entered as MM/DD/YYYY'],
  ['0199-04-30', 'US', 'Date must be entered as MM/DD/YYYY'],
  ['1990-30-04', 'NZL', 'Date must be entered as DD/MM/YYYY'],
  ['2024-05-06', 'US', true],
  ['2024-05-07', 'US', 'Birthday cannot be in the future'],
  ['1990-4-30', 'US', false],
  ['', 'US', false],
])('birthday %j in %s', (date, country, result) => {
  // A birthday is read as midnight, so the clock's own day passes at noon and the next day does
  // not.
  setClock('2024-05-06T12:00');
  expect(validateBirthday(date, country)).toBe(result);
});

test.each([
  [0, true],
  [6, true],
  [7, false],
  [20, true],
])('a gift code of %i characters', (length, result) => {
  expect(validateGiftCode('x'.repeat(length))).toBe(result);
});
