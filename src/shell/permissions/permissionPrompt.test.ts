import { expect, test } from 'vitest';
import { choosePrompt, isPromptDue } from './permissionPrompt';

const time = Date.parse('2026-03-31T12:00:00.000Z');

test.each([
  ['never', undefined, true],
  ['29 days and 23 hours ago', '2026-03-01T13:00:00.000Z', false],
  ['30 days ago', '2026-03-01T12:00:00.000Z', true],
  ['at no time', 'soon', true],
])('a member asked %s is asked now: %s, %s', (_, lastShownAt, due) => {
  expect(isPromptDue(lastShownAt, time)).toBe(due);
});

test.each([
  ['neither permission', false, true, false, 'both'],
  ['no location', false, true, true, 'location'],
  ['no notifications', true, true, false, 'notifications'],
  ['both permissions', true, true, true, undefined],
  ['no location, and no use for notifications', false, false, false, 'location'],
  ['location, and no use for notifications', true, false, false, undefined],
])('%s', (_, hasLocation, usesNotifications, hasNotifications, prompt) => {
  expect(choosePrompt({ hasLocation, usesNotifications, hasNotifications })).toBe(prompt);
});
