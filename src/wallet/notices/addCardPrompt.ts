import { appStateStore } from '@/core/appState';
import { debounce } from '@/core/async';
import { now } from '@/core/clock';
import { getCachedValue, setCachedValue } from '@/core/keyValueStores';
import { checkIsNativePaySupported } from '@/funds/nativePay/nativePaySupport';
import { device } from '@/platform/system/device';
import { DEEP_LINK_TIME } from '@/shell/deepLinks';
import { store } from '@/store/store';
import type { ModalManager } from '@/ui/modals/modalManager';

const LAST_PROMPT_KEY = 'ADD_CARD_MODAL';
const SNOOZE = 12 * 3_600_000;
const QUIET_AFTER_LINK = 5 * 60_000;

export type PromptFacts = {
  /** In milliseconds, like the next two. */
  time: number;
  lastPromptAt?: number;
  lastLinkAt?: number;
  isAppActive: boolean;
  hasEmail: boolean;
  isModalOpen: boolean;
  hasGooglePay: boolean;
  billsPaid: number;
};

/** Whether a member without a saved card is asked for one now. */
export function isPromptDue({ time, lastPromptAt = 0, lastLinkAt = 0, ...facts }: PromptFacts) {
  if (time - lastPromptAt < SNOOZE || time - lastLinkAt < QUIET_AFTER_LINK) return false;
  if (!facts.isAppActive || !facts.hasEmail || facts.isModalOpen) return false;
  return !facts.hasGooglePay || facts.billsPaid === 0;
}

/** Several screens may ask for it at once. */
export const promptToAddCard = debounce(
  async (modals: Pick<ModalManager, 'getOpenModals' | 'openModal'>) => {
    const hasGooglePay = device.platformName === 'android' && (await checkIsNativePaySupported());
    const { user } = store.getState();
    const isDue = isPromptDue({
      time: now(),
      lastPromptAt: getCachedValue<number>(LAST_PROMPT_KEY),
      lastLinkAt: DEEP_LINK_TIME,
      isAppActive: (appStateStore.current.status ?? 'active') === 'active',
      hasEmail: Boolean(user.email),
      isModalOpen: modals.getOpenModals().length > 0,
      hasGooglePay,
      billsPaid: user.stats?.billsPaidCount ?? 0,
    });
    if (!isDue) return;
    setCachedValue(LAST_PROMPT_KEY, now());
    modals.openModal('AddCard', { skippable: true });
  },
  1000,
);
