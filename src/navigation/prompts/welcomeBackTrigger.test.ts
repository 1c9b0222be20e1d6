import { afterEach, expect, test, vi } from 'vitest';
import { renderHook } from '@/core/hooks/renderHook';
import { permanentMMKVInstance } from '@/core/keyValueStores';
import { markDeepLink } from '@/shell/deepLinks';
import { getHistory, WelcomeBackListener } from './welcomeBackTrigger';

const forceOpenModal = vi.hoisted(() => vi.fn());

vi.mock('@/ui/modals/useModal', () => ({
  useModal: () => ({ forceOpenModal }),
  useOpenModals: () => [],
}));
vi.mock(import('./welcomeBackExperiment'), async (original) => ({
  ...(await original()),
  useWelcomeBackVariant: vi.fn().mockReturnValue({ variant: 'creditBack' }),
}));

afterEach(() => vi.useRealTimers());

test('the welcome shows after its wait, unless a link has come in meanwhile', () => {
  vi.useFakeTimers();
  renderHook(WelcomeBackListener, undefined);
  vi.advanceTimersByTime(2000);
  expect(forceOpenModal).toHaveBeenCalledOnce();

  permanentMMKVInstance.clearAll();
  renderHook(WelcomeBackListener, undefined);
  markDeepLink();
  vi.advanceTimersByTime(2000);
  expect(forceOpenModal).toHaveBeenCalledOnce();
  expect(getHistory()).toEqual({});
});
