import { StyleSheet, View } from 'react-native';
import { useTracking } from '@/core/events/tracking';
import { formatCurrency, type Money } from '@/core/money';
import { formatExpirationLabel } from '@/domain/labels';
import { CREDIT_BACK_NAME } from '@/funds/cash/creditBackQuery';
import { useOpenWallet } from '@/shell/useOpenWallet';
import { ChevronRightIcon } from '@/ui/icons/arrows';
import { Touchable } from '@/ui/Touchable';
import { fonts, spacing, useTheme } from '@/ui/theme';
import { RewardsStar } from '@/ui/tiles/RewardsStar';
import { Label, SubText } from '@/ui/typography';

/** The credit back that the member can spend. It leads to the wallet. */
export function CashBackBanner({ balance, expiry }: { balance: Money; expiry?: Date }) {
  const { tileColor, tileAccent, borderColor, fontColor } = useTheme();
  const { log } = useTracking();
  const openWallet = useOpenWallet();
  const text = `${formatCurrency(balance)} ${CREDIT_BACK_NAME}`;
  const expiryLabel = formatExpirationLabel(expiry);
  return (
    <Touchable
      accessibilityRole="button"
      accessibilityLabel={`${text}, open Wallet`}
      onPress={() => {
        log('click_cash_back_banner');
        openWallet();
      }}
      style={[styles.banner, { backgroundColor: tileColor, borderColor }]}
    >
      <RewardsStar size={24} />
      <Label style={styles.text}>{text}</Label>
      {expiryLabel && (
        <View style={[styles.pill, { backgroundColor: tileAccent }]}>
          <SubText color="secondaryTextColor">{expiryLabel}</SubText>
        </View>
      )}
      <ChevronRightIcon height={12} fill={fontColor} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingVertical: spacing.small,
    paddingHorizontal: spacing.screenPadding,
    borderBottomWidth: 1,
    outlineOffset: -2,
  },
  text: { flex: 1, fontFamily: fonts.bold },
  pill: { paddingVertical: 6, paddingHorizontal: 10, borderRadius: 12 },
});
