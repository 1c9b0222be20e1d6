import { expect, test } from 'vitest';
import { changesToSend, formatBirthday, isNewBirthday } from './profile';

const entries = {
  firstName: ' Ann ',
  lastName: 'Lee',
  country: 'US',
  birthday: '',
  phoneNumber: '+12125550101',
};

test.each([
  ['the same number isn’t sent', {}, {}],
  [
    'a new one is, in its international form',
    { phoneNumber: '(212) 555-0102' },
    { phone_number: '+12125550102' },
  ],
  [
    'with the prefix of the chosen country',
    { phoneNumber: '021 555 0110', country: 'NZL' },
    { phone_number: '+64215550110', country: 'NZL' },
  ],
  ['what is no number stays here', { phoneNumber: 'none' }, {}],
])('%s', (_, changed, sent) => {
  const changes = changesToSend({ ...entries, ...changed }, { phoneNumber: '+12125550101' });
  const names = { first_name: 'Ann', last_name: 'Lee', country: 'US', birthday: '' };
  expect(changes).toEqual({ ...names, ...sent });
});

test.each([
  ['none', '', undefined, false],
  ['the stored one', '1990-04-30', '1990-04-30', false],
  ['a first one', '1990-04-30', undefined, true],
])('%s is to be confirmed: birthday "%s" over "%s"', (_, birthday, stored, isNew) => {
  expect(isNewBirthday(birthday, { birthday: stored })).toBe(isNew);
});

test.each([
  ['US', '03/04/1990'],
  ['AUS', '04/03/1990'],
])('in %s the fourth of March shows as %s', (country, shown) => {
  expect(formatBirthday('1990-03-04', country)).toBe(shown);
});
