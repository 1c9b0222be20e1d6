import type { Ref } from 'react';
import { Keyboard, Platform, StyleSheet, View } from 'react-native';
import { colors } from '@/core/colors';
import { useDebounce } from '@/core/hooks/useDebounce';
import { getTotalBalance } from '@/domain/storeHooks';
import { useCashRates } from '@/domain/wallet/creditBack';
import { useNavigation } from '@/shell/useNavigation';
import { FittedLine } from '@/ui/FittedLine';
import { MenuIcon } from '@/ui/icons/things';
import { Touchable } from '@/ui/Touchable';
import { SCREEN_WIDTH, spacing, useTheme } from '@/ui/theme';
import { ResponsiveSize } from '@/ui/theme/responsive';
import { BalanceContainer, BalanceText } from '@/ui/typography';

export const UNIVERSAL_HEADER_HEIGHT = Platform.OS === 'android' ? 124 : 114;

const LOW_BALANCE = 30;
const LONG_BALANCE = 999;

/** A bar with the plan, which leads to its settings, and the balance, which opens the drawer. */
export function UniversalHeader({ ref }: { ref?: Ref<View> }) {
  const { backgroundColor, insets } = useTheme();
  const { currentPlan } = useCashRates();
  const navigation = useNavigation();

  const press = useDebounce((x: number) => {
    Keyboard.dismiss();
    if (currentPlan && x <= SCREEN_WIDTH / 2) navigation.navigate('UniversalSettings');
    else navigation.openDrawer();
  }, 1000);

  return (
    <View ref={ref} style={[styles.header, { backgroundColor }]}>
      <Touchable
        accessibilityRole="button"
        activeOpacity={0.9}
        onPress={({ nativeEvent }) => press(nativeEvent.pageX)}
        style={[styles.bar, { paddingTop: insets.top + 12 }]}
      >
        <FittedLine fontSize={ResponsiveSize(14)} containerStyle={styles.plan}>
          {currentPlan ? currentPlan.billingSchedule.label : 'Discover and Dine with Savora'}
        </FittedLine>
        <BalancePill />
      </Touchable>
    </View>
  );
}

function BalancePill() {
  const { type, tileColor, borderColor, fontColor } = useTheme();
  const balance = getTotalBalance();
  const border = type === 'light' && { borderWidth: 1, borderColor };
  return (
    <BalanceContainer style={[styles.pill, { backgroundColor: tileColor }, border]}>
      <BalanceText
        color={balance.value < LOW_BALANCE ? colors.red : undefined}
        style={[styles.balance, balance.value > LONG_BALANCE && styles.longBalance]}
      >
        {balance.format()}
      </BalanceText>
      <View style={[styles.divider, { backgroundColor: fontColor }]} />
      <MenuIcon fill={fontColor} />
    </BalanceContainer>
  );
}

const styles = StyleSheet.create({
  header: { width: '100%', zIndex: 1 },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    maxHeight: UNIVERSAL_HEADER_HEIGHT,
    paddingHorizontal: spacing.screenPadding,
    paddingBottom: 12,
  },
  plan: { flex: 1 },
  pill: { gap: 10 },
  balance: { marginTop: 0 },
  longBalance: { fontSize: ResponsiveSize(20), lineHeight: ResponsiveSize(20) },
  divider: { width: StyleSheet.hairlineWidth, height: 22, opacity: 0.4 },
});
