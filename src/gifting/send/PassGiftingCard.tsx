import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '@/core/colors';
import { formatCurrency } from '@/core/money';
import { useCashAccount } from '@/funds/cash/useCashAccount';
import type { CreditOption } from '@/store/records/cash';
import { Image } from '@/ui/Image';
import { ChevronRightIcon } from '@/ui/icons';
import { Touchable } from '@/ui/Touchable';
import { fonts, SCREEN_WIDTH, spacing, useTheme } from '@/ui/theme';
import { DarkGradient, Overlay } from '@/ui/tiles/pictureLayers';
import { InfoText, Label } from '@/ui/typography';
import { pictureHeight } from './tileParts';

/** Offers a gift of cash, which counts at the whole network. */
export function PassGiftingCard({ style, ...touchable }: ComponentProps<typeof Touchable>) {
  const { type, tileColor, borderColor, fontColor } = useTheme();
  const { options } = useCashAccount();
  const look = { backgroundColor: tileColor, borderColor, borderWidth: type === 'light' ? 1 : 0 };
  return (
    <Touchable
      accessibilityRole="button"
      activeOpacity={0.9}
      {...touchable}
      style={[styles.card, look, style]}
    >
      <View style={styles.picture}>
        <Image
          source={require('@/assets/images/universal/header.jpg')}
          style={StyleSheet.absoluteFill}
        />
        <Overlay>
          <DarkGradient />
          <Image
            source={require('@/assets/images/savora.png')}
            contentFit="contain"
            style={styles.logo}
          />
          <Label color="white">One pass. Hundreds of venues</Label>
        </Overlay>
      </View>
      <View style={styles.footer}>
        <View style={styles.texts}>
          <Label style={styles.name}>Savora Cash</Label>
          <InfoText color="secondaryTextColor">{rangeText(options)}</InfoText>
        </View>
        <ChevronRightIcon width={15} height={15} fill={fontColor} />
      </View>
    </Touchable>
  );
}

function rangeText([first, ...others]: CreditOption[]) {
  const last = others.at(-1);
  if (!first || !last) return 'You gift, they choose';
  return `Gift between ${formatCurrency(first.payAmount, false)} - ${formatCurrency(last.creditAmount, false)}`;
}

const styles = StyleSheet.create({
  card: { width: SCREEN_WIDTH - 2 * spacing.screenPadding, borderRadius: 12, overflow: 'hidden' },
  picture: { height: pictureHeight(146), backgroundColor: colors.darkGrey },
  logo: { width: 130, height: 65, marginBottom: 13 },
  footer: { flexDirection: 'row', alignItems: 'center', padding: 15 },
  texts: { flex: 1, gap: 5 },
  name: { fontFamily: fonts.bold },
});
