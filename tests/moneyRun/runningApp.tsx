// The app without its screens. A restart loads this file anew, and with it all that it imports.
import { QueryClientProvider } from '@tanstack/react-query';
import { Provider } from 'react-redux';
import { vi } from 'vitest';
import { renderHook } from '@/core/hooks/renderHook';
import { queryClient } from '@/core/queryCache';
import { startHeartbeat } from '@/domain/heartbeat';
import { transformUser } from '@/domain/member/userRecord';
import { fetchAllCreditCards } from '@/funds/cards/savedCards';
import type { Gift } from '@/funds/cash/gift';
import { restoreCheckout } from '@/payment/transaction/restore/restoreCheckout';
import { store } from '@/store/store';
import { setUser } from '@/store/userSlice';
import type { ModalName, ModalRegistry } from '@/ui/modals';
import { createModalManager } from '@/ui/modals/modalManager';
import { ModalContext } from '@/ui/modals/useModal';
import type { Member } from '../../backend/data/members';

export type RunningApp = ReturnType<typeof startApp>;

const names: ModalName[] = ['Alert', 'GiftCreated', 'Pay', 'PaySuccess', 'RedeemingModal'];
const registry = Object.fromEntries(names.map((name) => [name, () => null]));

export function startApp({ user }: Member) {
  store.dispatch(setUser(transformUser(user)));
  const { manager: modals } = createModalManager(registry as unknown as ModalRegistry, () => {});

  return {
    modals,
    /** Balances, offers, flags and cards. */
    refresh: () => Promise.all([startHeartbeat({ forceStale: true }), fetchAllCreditCards()]),
    restore: () => restoreCheckout(modals),

    /** The member closes what is open. Gives the ids of the records and gifts whose success has shown. */
    dismissModals(): number[] {
      const open = modals.getOpenModals();
      if (modals.isOpen('RedeemingModal')) throw new Error('The wait has not ended');
      for (const entry of open) entry.close();
      return open.flatMap(({ type, props }) => {
        if (type === 'GiftCreated') return (props.gift as Gift).id;
        return type === 'PaySuccess' ? Number(props.transactionId) : [];
      });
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
