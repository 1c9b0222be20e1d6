import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { useTracking } from '@/core/events/tracking';
import { DrawerButton } from '@/headers/Header';
import { HistoryHeaderButton } from '@/headers/historyButtons';
import { useNavigation } from '@/shell/useNavigation';
import { Touchable } from '@/ui/Touchable';
import { spacing, useTheme } from '@/ui/theme';
import { SectionTitle } from '@/ui/typography';
import { useWallet } from '@/wallet/useWallet';

/** The head of the home tab: the member's balance, between the ways to the drawer and the history. */
export const NewExploreHeader = memo(function NewExploreHeader() {
  const { totalBalance, formattedTotalBalance } = useWallet();
  return (
    <View style={styles.header}>
      <DrawerButton label="Open menu" />
      {totalBalance.value > 0 ? (
        <BalanceButton amount={formattedTotalBalance} />
      ) : (
        <View style={styles.middle}>
          <SectionTitle accessibilityRole="header">Explore</SectionTitle>
        </View>
      )}
      <HistoryHeaderButton />
    </View>
  );
});

const FADE = 400;

function BalanceButton({ amount }: { amount: string }) {
  const { tileAccent } = useTheme();
  const navigation = useNavigation();
  const { log } = useTracking();
  return (
    <Touchable
      accessibilityRole="button"
      accessibilityLabel={`Balance ${amount}`}
      onPress={() => {
        log('click_available_balance');
        navigation.navigate('Wallet');
      }}
      style={[styles.middle, { backgroundColor: tileAccent }]}
    >
      <Animated.View entering={FadeIn.duration(FADE)} exiting={FadeOut.duration(FADE)}>
        <SectionTitle numberOfLines={1}>{amount}</SectionTitle>
      </Animated.View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    gap: 8,
    paddingHorizontal: spacing.screenPadding,
    paddingVertical: 10,
  },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', height: 48, borderRadius: 12 },
});
