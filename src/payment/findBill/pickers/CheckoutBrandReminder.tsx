import { StyleSheet, View, type ViewProps } from 'react-native';
import type { CheckoutTransaction } from '@/payment/transaction/useTransaction';
import { Image } from '@/ui/Image';
import { spacing, useTheme } from '@/ui/theme';
import { Heading, InfoText } from '@/ui/typography';

type ReminderProps = ViewProps & { transaction: Pick<CheckoutTransaction, 'brand' | 'location'> };

/** Where the member is about to pay. */
export function CheckoutBrandReminder({ transaction, style, ...panel }: ReminderProps) {
  const { tileAccent } = useTheme();
  const { brand, location } = transaction;
  if (!brand) return null;
  return (
    <View {...panel} style={[styles.panel, { backgroundColor: tileAccent }, style]}>
      <Image source={brand.logo} contentFit="contain" style={styles.logo} />
      <View style={styles.lines}>
        <Heading>{location?.name ?? brand.name}</Heading>
        {location && <InfoText opacity={0.8}>{location.address}</InfoText>}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  panel: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.screenPadding,
    paddingVertical: spacing.small,
    paddingHorizontal: spacing.screenPadding,
    borderRadius: 12,
  },
  logo: { width: 55, height: 64 },
  lines: { flex: 1, gap: spacing.tiny },
});
