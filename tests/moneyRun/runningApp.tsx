// The app without its screens. A restart loads this file anew, and with it all that it imports.
import { QueryClientProvider } from '@tanstack/react-query';
import { Provider } from 'react-redux';
import { vi } from 'vitest';
import { tellUntoldSuccesses } from '@/app/untoldSuccesses';
import { renderHook } from '@/core/hooks/renderHook';
import { queryClient } from '@/core/queryCache';
import { startHeartbeat } from '@/domain/heartbeat';
import { transformUser } from '@/domain/member/userRecord';
import { fetchAllCreditCards } from '@/funds/cards/savedCards';
import type { Gift } from '@/funds/cash/gift';
import { attemptLeft } from '@/funds/runner/attempts';
import { checkoutSession } from '@/payment/transaction/checkoutSession';
import { restoreCheckout } from '@/payment/transaction/restore/restoreCheckout';
import { areLinksHeld } from '@/shell/deepLinks';
import { store } from '@/store/store';
import { setUser } from '@/store/userSlice';
import type { ModalName, ModalRegistry } from '@/ui/modals';
import { createModalManager, type ModalEntry, type ModalManager } from '@/ui/modals/modalManager';
import { ModalContext } from '@/ui/modals/useModal';
import type { Member } from '../../backend/data/members';
import type { Random } from '../../backend/random';

export type RunningApp = ReturnType<typeof startApp>;

const names: ModalName[] = ['Alert', 'GiftCreated', 'Pay', 'PaySuccess', 'RedeemingModal'];
const registry = Object.fromEntries(names.map((name) => [name, () => null]));

/**
 * What a member reads of a success: its record's or its gift's id, or only that there was one. Either the
 * press at hand has made it, or an earlier one, which may also have been refused.
 */
export type News = { id?: number; wasEarlier: boolean; wasRefused?: boolean };

function newsIn({ type, props }: ModalEntry): News[] {
  // Only the page of the press itself knows these.
  if (type === 'GiftCreated')
    return [{ id: (props.gift as Gift).id, wasEarlier: props.giftType === undefined }];
  if (type === 'PaySuccess')
    return [{ id: Number(props.transactionId), wasEarlier: props.issueEncountered === undefined }];
  if (props.title === 'Gift Schedule') return [{ wasEarlier: false }];
  if (type === 'Pay' || props.title === 'Your last payment didn’t go through')
    return [{ wasEarlier: true, wasRefused: true }];
  return / went through$/.test(String(props.title)) ? [{ wasEarlier: true }] : [];
}

export function startApp({ user }: Member, random: Random) {
  store.dispatch(setUser(transformUser(user)));
  const { manager } = createModalManager(registry as unknown as ModalRegistry, () => {});

  /** News that a link or another message closes before anybody has read them. */
  const unread = new Set<string>();
  const modals: ModalManager = {
    ...manager,
    forceOpenModal(name, ...given) {
      const entry = manager.forceOpenModal(name, ...given);
      if (entry && newsIn(entry).length > 0 && random.chance(0.15)) closeUnread(entry);
      return entry;
    },
  };
  function closeUnread({ key, type }: ModalEntry) {
    unread.add(key);
    const close = () => {
      if (!areLinksHeld()) manager.closeAllModals();
      else if (type === 'Alert') manager.forceOpenModal('Alert', { title: 'New message' });
      else unread.delete(key);
    };
    setTimeout(close, random.integer(0, 900));
  }

  const messages = () => modals.getOpenModals().filter(({ type }) => type !== 'RedeemingModal');
  const toasts: News[] = [];
  // As the listeners at the app's root do.
  attemptLeft.subscribe(() => void tellUntoldSuccesses(modals));
  return {
    modals,
    /** A page tells of the success that it has just made. */
    showToast: () => void toasts.push({ wasEarlier: false }),
    /** Balances, offers, flags and cards. */
    refresh: () => Promise.all([startHeartbeat({ forceStale: true }), fetchAllCreditCards()]),
    /** As the listeners at the app's root do at its start, and when the member comes back to it. */
    restore() {
      restoreCheckout();
      return tellUntoldSuccesses(modals);
    },
    comeBack: () => tellUntoldSuccesses(modals),

    hasNews: () => messages().length + toasts.length > 0,
    /** The member reads and closes what is open. */
    read(): News[] {
      const open = messages().filter(({ key }) => !unread.has(key));
      for (const { controls } of open) controls.closeModal();
      // As the checkout does that shows why a payment was refused.
      if (open.some(({ type }) => type === 'Pay')) checkoutSession.clearAll();
      return [...open.flatMap(newsIn), ...toasts.splice(0)];
    },

    /** Runs a page's hook. React draws it whenever it likes, as on a phone. */
    mount<Result>(usePage: () => Result) {
      const { latest, unmount } = renderHook(usePage, undefined, (probe) => (
        <Provider store={store}>
          <QueryClientProvider client={queryClient}>
            <ModalContext value={modals}>{probe}</ModalContext>
          </QueryClientProvider>
        </Provider>
      ));
      vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', false);
      return { latest, unmount };
    },
  };
}
