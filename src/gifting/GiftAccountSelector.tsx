import { useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { formatCurrency } from '@/core/money';
import type { Brand, BrandGroup } from '@/domain/entities';
import { locationsLabel, universalLocationsLabel } from '@/domain/labels';
import type { CashGroup } from '@/funds/cash/useCashAccount';
import type { HouseAccount } from '@/store/records/wallet';
import { Image } from '@/ui/Image';
import { Touchable } from '@/ui/Touchable';
import { useTheme } from '@/ui/theme';
import { ResponsiveSize } from '@/ui/theme/responsive';
import { BaseText, Heading } from '@/ui/typography';
import type { GiftType } from './send/giftPages';

type GiftSource = {
  giftType?: GiftType;
  account?: HouseAccount;
  group?: BrandGroup | CashGroup;
};

type GiftAccountSelectorProps = GiftSource & {
  brand?: Brand;
  /** The gift is being made: it lowers the balance while its form is still in sight. */
  isLocked?: boolean;
  /** Absent where there is no other account to choose. */
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
};

/** Names the account that a gift is drawn from, and leads back to the choice. */
export function GiftAccountSelector({
  brand,
  onPress,
  style,
  giftType,
  account,
  group,
  isLocked,
}: GiftAccountSelectorProps) {
  const { type, textFieldBackgroundColor: backgroundColor, borderColor } = useTheme();
  const current = account?.balance ?? group?.balance;
  const [balance, setBalance] = useState(current);
  if (!isLocked && balance !== current) setBalance(current);

  const look = { backgroundColor, borderColor: type === 'light' ? borderColor : backgroundColor };
  const Card = onPress ? Touchable : View;
  return (
    <Card
      {...(onPress && { accessibilityRole: 'button', onPress })}
      style={[styles.card, look, style]}
    >
      <Image source={group?.logo} contentFit="contain" style={styles.logo} />
      <View style={styles.texts}>
        <Heading numberOfLines={1}>{brand?.name ?? group?.name ?? account?.name}</Heading>
        <BaseText color="placeholderColor" style={styles.subtitle}>
          {describe({ giftType, group }, balance)}
        </BaseText>
      </View>
    </Card>
  );
}

function describe({ giftType, group }: GiftSource, balance?: number): string {
  const everywhere = `${universalLocationsLabel()}+ locations`;
  if (group?.name && giftType === 'purchase')
    return `Share a Savora Gift that can be redeemed at\n${everywhere} through the Savora app!`;
  if (group?.name === 'Savora Cash')
    return `${formatCurrency(balance, false)} available • Use at ${everywhere}`;
  return `${formatCurrency(balance)} available • ${locationsLabel(group?.locationsLength ?? 0)}`;
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    width: '100%',
    minHeight: 70,
    paddingVertical: 20,
    paddingLeft: 20,
    borderWidth: 1,
    borderRadius: 12,
  },
  logo: { width: 40, height: 40 },
  texts: { flex: 1, gap: 4, paddingRight: 2 },
  subtitle: { fontSize: ResponsiveSize(13), lineHeight: ResponsiveSize(17) },
});
