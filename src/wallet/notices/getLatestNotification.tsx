// biome-ignore-all lint/correctness/useHookAtTopLevel: what is named "get" here is a hook all the same.
import { type ComponentProps, useEffect } from 'react';
import { useNetInfo } from '@/domain/networkMonitor';
import { getCashBalance, getProjectAccounts, useSettings } from '@/domain/storeHooks';
import { usePaymentMethods, useWereCardsRead } from '@/funds/cards/usePaymentMethods';
import { AlertIcon, LowBalanceIcon, NetworkIcon } from '@/ui/icons';
import { useModal } from '@/ui/modals/useModal';
import type { Notification } from '@/ui/tiles/Notification';
import { chooseBanner } from './walletBanner';

/** The banner above the wallet, if there is anything to tell. */
export function getLatestNotification(): ComponentProps<typeof Notification> | undefined {
  const { openModal } = useModal();
  const { country } = useSettings();
  const { availableCards, fetchAllCreditCards } = usePaymentMethods();
  const wereCardsRead = useWereCardsRead();
  const hasCard = availableCards.length > 0;
  // biome-ignore lint/correctness/useExhaustiveDependencies: once, as the screen first shows.
  useEffect(() => {
    if (!hasCard) fetchAllCreditCards();
  }, []);

  const banner = chooseBanner({
    network: useNetInfo(),
    // Nobody is told of a missing card before the server has named their cards.
    hasCard: hasCard || !wereCardsRead,
    groups: getProjectAccounts(),
    cashBalance: getCashBalance(),
  });

  switch (banner?.kind) {
    case 'slowNetwork':
      return {
        type: 'warning',
        icon: <NetworkIcon />,
        title: 'Slow Internet Connection…',
        description: 'Checkout services may be affected.',
        dismissable: false,
      };
    case 'offline':
      return {
        type: 'error',
        icon: <NetworkIcon />,
        title: 'No Internet Connection…',
        description: 'Checkout services will be affected.',
        dismissable: false,
      };
    case 'noCard':
      return {
        type: 'error',
        icon: <AlertIcon />,
        title: country === 'NZL' ? 'Add a payment method' : 'Missing payment method',
        description:
          'Your card is required to close bills greater than your balance and to tip staff.',
        dismissable: false,
        onPress: () => openModal('AddCard'),
      };
    case 'lowBalance':
      return {
        type: 'offer',
        icon: <LowBalanceIcon />,
        title: 'Your balance is getting low',
        description: banner.text,
        onPress: () => openModal('TopUp', { group: banner.group, selectedOption: banner.option }),
      };
    default:
      return undefined;
  }
}
