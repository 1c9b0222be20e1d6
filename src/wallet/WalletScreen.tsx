import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useTracking } from '@/core/events/tracking';
import type { BrandGroup } from '@/domain/entities';
import { startHeartbeat } from '@/domain/heartbeat';
import { pluralize } from '@/domain/labels';
import { getCashBalance, getProjectAccounts, useIsWalletKnown } from '@/domain/storeHooks';
import { usePaymentMethods, useWereCardsRead } from '@/funds/cards/usePaymentMethods';
import { prefetchCreditBackHistory } from '@/funds/cash/creditBackQuery';
import type { ScreenProps, WalletRoutes } from '@/shell/routes';
import { useTabBarHeight } from '@/shell/tabBar';
import { FirstLoad } from '@/ui/feedback/FirstLoad';
import { useModal } from '@/ui/modals/useModal';
import { Touchable } from '@/ui/Touchable';
import { fonts, spacing, useTheme } from '@/ui/theme';
import { ResponsiveSize } from '@/ui/theme/responsive';
import { useScreenFocusTracking } from '@/ui/tracking';
import { Label, SectionTitle, Title } from '@/ui/typography';
import { AddPaymentMethodTile, WalletPaymentMethodTile } from './paymentMethods/methodTiles';
import { AddFundsButton } from './tiles/AddFundsButton';
import { CreditBackWalletTile, WalletTile } from './tiles/WalletTile';
import { useCreditBackOffer, useWallet } from './useWallet';
import { WalletScreenHeader } from './WalletScreenHeader';

/** All that the member can pay with, summed up. */
export function WalletScreen({ navigation }: ScreenProps<WalletRoutes, 'Wallet'>) {
  const { tileColor } = useTheme();
  const { log } = useTracking();
  const { openModal } = useModal();
  const tabBarHeight = useTabBarHeight();
  const { formattedTotalBalance, houseAccountBalance } = useWallet();
  const isKnown = useIsWalletKnown();
  const cash = getCashBalance();
  const creditBack = useCreditBackOffer();
  const groups = getProjectAccounts({ includeZeroBalance: false });
  useScreenFocusTracking('visit_wallet_screen');

  const addFunds = () => openModal('TopUp', { showBalance: cash > 0 });
  function showCreditBack() {
    log('click_credit_back');
    prefetchCreditBackHistory();
    navigation.navigate('ExpiringCredit');
  }

  return (
    <View style={[styles.screen, { backgroundColor: tileColor }]}>
      <WalletScreenHeader title="Your Wallet" showBackground={false} goBack={navigation.goBack} />
      {isKnown ? (
        <ScrollView
          contentContainerStyle={[styles.content, { paddingBottom: tabBarHeight + BUTTON_ROOM }]}
        >
          <View accessible style={styles.total}>
            <Label color="secondaryTextColor">Total Balance</Label>
            <Title style={styles.amount}>{formattedTotalBalance}</Title>
          </View>
          <WalletTile label="Savora Cash" balance={cash} onPress={addFunds} />
          <CreditBackWalletTile
            balance={creditBack?.amount ?? 0}
            expirationDate={creditBack?.expiresAt}
            onPress={showCreditBack}
          />
          {houseAccountBalance > 0 && (
            <WalletTile
              label="House Accounts"
              balance={houseAccountBalance}
              subText={accountsLine(groups)}
              onPress={() => navigation.navigate('HouseAccounts')}
            />
          )}
          <DefaultMethods onPress={() => navigation.navigate('PaymentMethods')} />
        </ScrollView>
      ) : (
        <FirstLoad load={startHeartbeat} />
      )}
      <AddFundsButton onPress={addFunds} />
    </View>
  );
}

function accountsLine(groups: BrandGroup[]) {
  // The balance comes with the wallet, the groups only with the catalog.
  if (groups.length === 0) return '';
  const counted = (count: number, word: string) => `${count} ${pluralize(count, word)}`;
  const locations = groups.reduce((count, { locationsLength }) => count + locationsLength, 0);
  return `${counted(groups.length, 'account')} • Redeemable at ${counted(locations, 'location')}`;
}

function DefaultMethods({ onPress }: { onPress: () => void }) {
  const { availableCards, fetchAllCreditCards } = usePaymentMethods();
  const methods = availableCards.filter(({ isDefault }) => isDefault);
  const wereRead = useWereCardsRead();
  useEffect(() => {
    if (!wereRead) fetchAllCreditCards();
  }, [wereRead, fetchAllCreditCards]);
  return (
    <View>
      <Touchable
        accessibilityRole="button"
        accessibilityLabel="Payment Methods"
        onPress={onPress}
        style={styles.heading}
      >
        <SectionTitle>Payment Methods</SectionTitle>
      </Touchable>
      {methods.map((method) => (
        <WalletPaymentMethodTile key={method.id} method={method} onPress={onPress} />
      ))}
      {methods.length === 0 && wereRead && <AddPaymentMethodTile onPress={onPress} />}
    </View>
  );
}

/** The last tile can be scrolled out from under the floating button. */
const BUTTON_ROOM = 100;

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { gap: spacing.small, paddingHorizontal: spacing.screenPadding },
  total: { alignItems: 'center', gap: 4, paddingTop: 12, paddingBottom: 8 },
  amount: {
    fontFamily: fonts.extrabold,
    fontSize: ResponsiveSize(48),
    lineHeight: ResponsiveSize(56),
  },
  heading: { paddingVertical: spacing.small },
});
