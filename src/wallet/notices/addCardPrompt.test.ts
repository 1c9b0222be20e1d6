import { expect, onTestFinished, test, vi } from 'vitest';
import { setClock } from '@/core/clock';
import type { User } from '@/store/records/user';
import { store } from '@/store/store';
import { setUser } from '@/store/userSlice';
import { isPromptDue, type PromptFacts, promptToAddCard } from './addCardPrompt';

const at = (time: string) => Date.parse(`2026-03-05T${time}Z`);
const usual: PromptFacts = {
  time: at('22:00:00'),
  isAppActive: true,
  hasEmail: true,
  isModalOpen: false,
  hasGooglePay: false,
  billsPaid: 3,
};

test.each<[string, Partial<PromptFacts>, boolean]>([
  ['never asked before', {}, true],
  ['asked twelve hours ago', { lastPromptAt: at('10:00:00') }, true],
  ['asked a second later than that', { lastPromptAt: at('10:00:01') }, false],
  ['a link five minutes ago', { lastLinkAt: at('21:55:00') }, true],
  ['a link a second later than that', { lastLinkAt: at('21:55:01') }, false],
  ['the app is put away', { isAppActive: false }, false],
  ['no e-mail address', { hasEmail: false }, false],
  ['a modal is open', { isModalOpen: true }, false],
  ['Google Pay has paid bills', { hasGooglePay: true }, false],
  ['Google Pay has paid none yet', { hasGooglePay: true, billsPaid: 0 }, true],
])('%s', (_, facts, isDue) => {
  expect(isPromptDue({ ...usual, ...facts })).toBe(isDue);
});

test('the prompt remembers when it opened', async () => {
  onTestFinished(() => setClock());
  store.dispatch(setUser({ email: 'ben@savora.example' } as User));
  const openModal = vi.fn();
  const openings: number[] = [];
  for (const time of ['10:00:00', '21:59:00', '22:00:00']) {
    setClock(at(time));
    promptToAddCard({ getOpenModals: () => [], openModal });
    await new Promise(setImmediate);
    openings.push(openModal.mock.calls.length);
  }
  expect(openings).toEqual([1, 1, 2]);
});
