// The app without its screens. A restart loads this file anew, and with it all that it imports.
import { QueryClientProvider } from '@tanstack/react-query';
import { Provider } from 'react-redux';
import { vi } from 'vitest';
import { tellUntoldSuccesses } from '@/app/untoldSuccesses';
import { appStateStore } from '@/core/appState';
import { renderHook } from '@/core/hooks/renderHook';
import { queryClient } from '@/core/queryCache';
import { startHeartbeat } from '@/domain/heartbeat';
import { transformUser } from '@/domain/member/userRecord';
import { fetchAllCreditCards } from '@/funds/cards/savedCards';
import type { Gift } from '@/funds/cash/gift';
import { attemptLeft } from '@/funds/runner/attempts';
import { isPressed } from '@/funds/runner/moneyLock';
import { checkoutSession } from '@/payment/transaction/checkoutSession';
import { restoreCheckout } from '@/payment/transaction/restore/restoreCheckout';
import { areLinksHeld } from '@/shell/deepLinks';
import { store } from '@/store/store';
import { setUser } from '@/store/userSlice';
import type { ModalName, ModalRegistry } from '@/ui/modals';
import { createModalManager, type ModalEntry, type ModalManager } from '@/ui/modals/modalManager';
import { MODAL_PROVIDER_REF, ModalContext } from '@/ui/modals/useModal';
import type { Member } from '../../backend/data/members';
import type { Random } from '../../backend/random';

export type RunningApp = ReturnType<typeof startApp>;

const names: ModalName[] = [
  'Alert',
  'GiftCreated',
  'ManageSubscription',
  'Pay',
  'PaySuccess',
  'RedeemingModal',
  'SendGift',
];
const registry = Object.fromEntries(names.map((name) => [name, () => null]));

/**
 * What a member reads of a success: its record's or its gift's id, or only that there was one. Either the
 * press at hand has made it, or an earlier one, which may also have been refused.
 */
export type News = {
  id?: number;
  wasEarlier: boolean;
  /** What was refused, in the app's words: "payment", "order". */
  refused?: string;
  /** It comes by itself, and answers no press. */
  isUnasked?: boolean;
};

function newsIn({ type, props }: ModalEntry): News[] {
  // Only the page of the press itself knows these.
  const isOwn = props.giftType !== undefined || props.issueEncountered !== undefined;
  const source = { wasEarlier: !isOwn, isUnasked: !isOwn };
  if (type === 'GiftCreated') return [{ id: (props.gift as Gift).id, ...source }];
  if (type === 'PaySuccess') return [{ id: Number(props.transactionId), ...source }];
  if (props.title === 'Gift Schedule') return [{ wasEarlier: false }];
  if (type === 'Pay') return [{ wasEarlier: true, refused: 'payment' }];
  const [, which, what, end] =
    /^Your (last|earlier) (\w+) (went|didn’t go) through$/.exec(String(props.title)) ?? [];
  if (!what) return [];
  return [
    {
      wasEarlier: true,
      refused: end === 'went' ? undefined : what,
      isUnasked: which === 'last' && end === 'went',
    },
  ];
}

const isDoubt = ({ props }: ModalEntry) => /^Still checking/.test(String(props.title));

export function startApp({ user }: Member, random: Random) {
  store.dispatch(setUser(transformUser(user)));
  const { manager } = createModalManager(registry as unknown as ModalRegistry, () => {});

  /** News that a link or another message closes before anybody has read them. */
  const unread = new Set<string>();
  let lostNews = 0;
  const modals: ModalManager = {
    ...manager,
    forceOpenModal(name, ...given) {
      const entry = manager.forceOpenModal(name, ...given);
      if (entry && newsIn(entry).length > 0 && random.chance(0.15)) closeUnread(entry);
      return entry;
    },
  };
  MODAL_PROVIDER_REF.current = modals;

  /** As a link does that comes in now: it closes all modals, or waits. Gives whether it was followed. */
  function followLink() {
    if (manager.isOpen('RedeemingModal') || areLinksHeld() || isPressed()) return false;
    manager.closeAllModals();
    return true;
  }
  function closeUnread({ key, type }: ModalEntry) {
    unread.add(key);
    const close = () => {
      if (followLink()) {
        lostNews += 1;
        return;
      }
      if (type === 'Alert') manager.forceOpenModal('Alert', { title: 'New message' });
      else unread.delete(key);
    };
    setTimeout(close, random.integer(0, 900));
  }

  /** The modals that are pages of the run. */
  const pages = new Set<string>();
  const messages = () =>
    modals.getOpenModals().filter(({ key, type }) => type !== 'RedeemingModal' && !pages.has(key));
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
    /** Another app is at the front. */
    leave: () => appStateStore.setState('background'),
    comeBack() {
      appStateStore.setState('active');
      return tellUntoldSuccesses(modals);
    },
    followLink,

    /** The member sees a wait that covers the app. */
    isCovered: () => manager.isOpen('RedeemingModal'),
    /** They read that the end of a press isn't known yet. */
    isInDoubt: () => messages().some(isDoubt),
    /** How many news a link has closed so far before anybody could read them. */
    countLostNews: () => lostNews,
    hasNews: () => messages().length + toasts.length > 0,
    /** The member reads and closes what is open. */
    read(): News[] {
      const open = messages().filter(({ key }) => !unread.has(key));
      for (const { controls } of open) controls.closeModal();
      // As the checkout does that shows why a payment was refused.
      if (open.some(({ type }) => type === 'Pay')) checkoutSession.clearAll();
      return [...open.flatMap(newsIn), ...toasts.splice(0)];
    },

    /** Runs a page's hook. React draws it whenever it likes, as on a phone. A modal takes its page along. */
    mount<Result>(usePage: () => Result, modal?: ModalName) {
      const { latest, unmount } = renderHook(usePage, undefined, (probe) => (
        <Provider store={store}>
          <QueryClientProvider client={queryClient}>
            <ModalContext value={modals}>{probe}</ModalContext>
          </QueryClientProvider>
        </Provider>
      ));
      vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', false);
      let isClosed = false;
      function end() {
        isClosed = true;
        unmount();
        vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', false);
      }
      const sheet = modal && (manager.forceOpenModal(modal, {} as never) as ModalEntry);
      if (sheet) pages.add(sheet.key);
      sheet?.closed.then(end);
      return {
        latest,
        isClosed: () => isClosed,
        close: () => (sheet ? sheet.controls.closeModal() : end()),
      };
    },
  };
}
