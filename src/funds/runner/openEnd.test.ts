import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { areLinksHeld } from '@/shell/deepLinks';
import type { ModalRegistry } from '@/ui/modals';
import { createModalManager } from '@/ui/modals/modalManager';
import { showNotice } from './openEnd';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

const attempt = { subject: 'bill', beganAt: 0, knownIds: [] };
const registry = { Alert: () => null } as unknown as ModalRegistry;

test.each([
  ['the member has had it before their eyes', 3000, false],
  ['it goes', 500, true],
])(
  'a link that has come in during a payment leaves the notice alone until %s',
  async (_, time, closes) => {
    const { manager } = createModalManager(registry, () => {});
    const notice = showNotice(attempt, manager);
    await vi.advanceTimersByTimeAsync(time - 250);
    expect(areLinksHeld()).toBe(true);
    if (closes) notice?.close();
    await vi.advanceTimersByTimeAsync(250);
    expect(areLinksHeld()).toBe(false);
  },
);
