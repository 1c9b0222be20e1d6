import type { DrawerContentComponentProps } from '@react-navigation/drawer';
import type { ComponentType } from 'react';
import { useTracking } from '@/core/events/tracking';
import { useUser } from '@/domain/member/useUser';
import { useOpenWallet } from '@/shell/useOpenWallet';
import { useFeature } from '@/store/features';
import type { IconProps } from '@/ui/icons/drawing';
import { HeartHandshakeIcon, InfoHelpIcon } from '@/ui/icons/marks';
import { RecieptIcon, WalletCardsIcon } from '@/ui/icons/money';
import { useModal } from '@/ui/modals/useModal';
import { type DrawerLink, historyTarget, inMenuOrder, shouldHideRoute } from './drawerLinks';

/** How a drawer route shows in the menu. */
export type DrawerEntry = {
  drawerLabel: string;
  drawerIcon: ComponentType<IconProps>;
  drawerBadge?: ComponentType;
};

type Menu = Pick<DrawerContentComponentProps, 'state' | 'descriptors'> & {
  goToScreen: (route: string, params?: object, title?: string) => void;
};

export function useDrawerLinks({ state, descriptors, goToScreen }: Menu): DrawerLink[] {
  const features = useFeature();
  const isInUS = useUser()?.country === 'US';
  const { openModal } = useModal();
  const openWallet = useOpenWallet();
  const logChoice = useLogChoice();

  const routeLinks = state.routes
    .filter(({ name }) => !shouldHideRoute(name, features))
    .map(({ key, name }): DrawerLink => {
      const { drawerLabel = '', drawerIcon } = (descriptors[key]?.options ??
        {}) as Partial<DrawerEntry>;
      return { label: drawerLabel, icon: drawerIcon, onPress: () => goToScreen(name) };
    });

  const otherLinks: (DrawerLink | false)[] = [
    isInUS && {
      label: 'How to pay with Savora',
      icon: InfoHelpIcon,
      onPress: () => openModal('HowToPay', { entryPoint: 'drawer' }),
    },
    features.credit.active && {
      label: 'Wallet',
      icon: WalletCardsIcon,
      onPress() {
        openWallet();
        logChoice('Wallet');
      },
    },
    isInUS && {
      label: 'About Savora',
      icon: HeartHandshakeIcon,
      onPress: () => openModal('AboutSavora', { entryPoint: 'drawer' }),
    },
    {
      label: 'History',
      icon: RecieptIcon,
      onPress: () => goToScreen('Home', historyTarget(features), 'History'),
    },
  ];
  return inMenuOrder([...routeLinks, ...otherLinks.filter((link) => link !== false)]);
}

export function useLogChoice() {
  const { log } = useTracking();
  return (title: string) => log('click_side_nav_option', { nav_option_title: title });
}
