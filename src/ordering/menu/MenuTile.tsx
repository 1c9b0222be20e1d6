import { StyleSheet, View } from 'react-native';
import { formatCurrency } from '@/core/money';
import { Image } from '@/ui/Image';
import { Touchable } from '@/ui/Touchable';
import { fonts, spacing, useTheme } from '@/ui/theme';
import { ResponsiveSize } from '@/ui/theme/responsive';
import { Heading, InfoText, Label } from '@/ui/typography';
import type { OrderMenuItem } from '../model/orderMenu';
import type { PriceTerms } from '../model/pricing/optionPrices';
import { stockState, unitPrice } from './itemOffer';

type MenuTileProps = OrderMenuItem &
  PriceTerms & {
    /** Its units in the basket. */
    quantity: number;
    /** Its menu isn't served at the pickup time. */
    disabled: boolean;
    onPress: () => void;
  };

export function MenuTile(props: MenuTileProps) {
  const { orderTime, groups, quantity, disabled, onPress, ...item } = props;
  const theme = useTheme();
  const stock = stockState(item, quantity);
  const badge = quantity > 0 && (
    <View
      style={[
        styles.badge,
        item.image ? styles.badgeOnPicture : styles.badgeBesideText,
        { backgroundColor: theme.borderBlue },
      ]}
    >
      <InfoText color={theme.white} style={styles.count}>
        {quantity}
      </InfoText>
    </View>
  );

  return (
    // Around the button, whose own opacity is animated and would stay with a recycled row.
    <View style={disabled && styles.dimmed}>
      <Touchable
        testID="MenuTile"
        accessible={false}
        accessibilityRole="button"
        accessibilityLabel={item.name}
        disabled={disabled || stock === 'unavailable'}
        onPress={onPress}
        style={styles.tile}
      >
        <View style={styles.texts}>
          <Heading>{item.name}</Heading>
          <Label>{formatCurrency(unitPrice(item, { orderTime, groups }))}</Label>
          {item.description ? (
            <InfoText opacity={0.6} style={styles.description}>
              {item.description}
            </InfoText>
          ) : null}
          {stock === 'unavailable' && <InfoText color="red">Temporarily unavailable</InfoText>}
          {stock === 'low' && <InfoText color="accentColor">Low stock</InfoText>}
        </View>
        {item.image ? (
          <View style={[styles.frame, { backgroundColor: theme.tileAccent }]}>
            <Image source={item.image} alt="" style={styles.picture} />
            {badge}
          </View>
        ) : (
          badge
        )}
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  dimmed: { opacity: 0.4 },
  tile: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    gap: spacing.screenPadding,
    marginHorizontal: spacing.screenPadding,
  },
  texts: { flex: 1, gap: 8 },
  description: { lineHeight: ResponsiveSize(19) },
  frame: { width: '30%', maxWidth: 100, aspectRatio: 1, borderRadius: 8, overflow: 'hidden' },
  picture: { flex: 1 },
  badge: {
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: 28,
    height: 28,
    paddingHorizontal: 6,
  },
  badgeOnPicture: { position: 'absolute', top: 0, left: 0 },
  badgeBesideText: { borderRadius: 8 },
  count: { fontFamily: fonts.bold },
});
