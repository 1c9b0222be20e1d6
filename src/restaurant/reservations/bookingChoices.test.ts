/*
 * Checks which ways to book a location offers, in which order, and when the member must join
 * first. Each choice is flattened to a short string of its way and target, with "!" for priority,
 * so that a row can list the expected result in order.
 */
import { expect, test } from 'vitest';
import { bookingChoices, needsMembership } from './bookingChoices';

/**
 * Starts with every way to book switched off; a row passes only the links it needs, and these
 * override the defaults.
 */
const place = (links: object, integratedReservationsSupported = false) => ({
  integratedReservationsSupported,
  links: {
    menus: [],
    reservations: null,
    reservationsPhone: null,
    priorityReservations: null,
    priorityReservationsPhone: null,
    priorityReservationsSupported: false,
    ...links,
  },
});

const open = { reservations: 'public', reservationsPhone: '1' };
/**
 * The targets tell the sources apart: "1" is the public number and "2" the priority one.
 */
const both = { ...open, priorityReservations: 'priority', priorityReservationsPhone: '2' };

test.each([
  ['nothing', place({}), 5, []],
  ['a number alone', place({ reservationsPhone: '1' }), 5, ['call 1']],
  ['priority needs a balance', place(both), 0, ['online public', 'call 1']],
  ['priority for both', place(both), 5, ['online priority!', 'call 2!']],
  [
    'priority comes first',
    place({ ...open, priorityReservationsPhone: '2' }),
    5,
    ['call 2!', 'online public'],
  ],
  ['a connected location needs no link', place(both, true), 0, ['online ', 'call 1']],
])('%s', (_, location, balance, expected) => {
  // An online choice without a link ends in a bare space, as in "online ".
  const choices = bookingChoices(location, { balance, hasPlan: true }).map((choice) => {
    const target = choice.way === 'call' ? choice.number : (choice.link ?? '');
    return `${choice.way} ${target}${choice.priority ? '!' : ''}`;
  });
  expect(choices).toEqual(expected);
});

// The 0.01 row pins the limit: the smallest balance already lifts the need to join, even without a
// plan.
test.each([
  [true, 0, false, true],
  [true, 0, true, false],
  [true, 0.01, false, false],
  [false, 0, false, false],
])('priority tables: %s, balance: %s, plan: %s; must join: %s', (has, balance, hasPlan, must) => {
  const location = place({ priorityReservationsSupported: has });
  expect(needsMembership(location, { balance, hasPlan })).toBe(must);
});
