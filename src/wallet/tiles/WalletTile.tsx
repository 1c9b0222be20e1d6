import { DateTime } from 'luxon';
import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { formatCurrency, type Money, money } from '@/core/money';
import { advertisedLocationsCount } from '@/domain/labels';
import { useSelector } from '@/domain/selectors';
import { CREDIT_BACK_NAME } from '@/funds/cash/creditBackQuery';
import { useAppConfig } from '@/ui/enterprises/appConfig';
import { ChevronRightIcon } from '@/ui/icons';
import { Touchable } from '@/ui/Touchable';
import { fonts, spacing, useTheme } from '@/ui/theme';
import { ResponsiveSize } from '@/ui/theme/responsive';
import { InfoText, Label, Title } from '@/ui/typography';

type ContainerProps = ComponentProps<typeof Touchable>;

/** A button only when it has something to do. */
export function WalletTileContainer({ style, ...touchable }: ContainerProps) {
  const { separatorColor, tileColor } = useTheme();
  return (
    <Touchable
      {...(touchable.onPress ? { accessibilityRole: 'button' } : { disabled: true })}
      {...touchable}
      style={[styles.tile, { borderColor: separatorColor, backgroundColor: tileColor }, style]}
    />
  );
}

type WalletTileProps = ContainerProps & {
  label: string;
  balance: Money | number;
  subText?: string;
  /** Stands in a strip of its own, which may hold a button. */
  footer?: ReactNode;
  showRightArrow?: boolean;
};

/** One kind of balance. */
export function WalletTile({
  label,
  balance,
  subText,
  footer,
  showRightArrow = true,
  style,
  ...touchable
}: WalletTileProps) {
  const { fontColor, separatorColor, tileAccent } = useTheme();
  const locations = useSelector(advertisedLocationsCount);
  return (
    <View style={style}>
      <WalletTileContainer {...touchable} style={footer ? styles.aboveFooter : undefined}>
        <Label style={styles.label}>{label}</Label>
        <Title style={styles.balance}>{formatCurrency(balance)}</Title>
        <View style={styles.row}>
          <InfoText opacity={0.6} style={styles.line}>
            {subText ?? `Spend at ${locations}+ locations`}
          </InfoText>
          {showRightArrow && <ChevronRightIcon fill={fontColor} />}
        </View>
      </WalletTileContainer>
      {footer && (
        <View style={[styles.footer, { borderColor: separatorColor, backgroundColor: tileAccent }]}>
          {footer}
        </View>
      )}
    </View>
  );
}

type CreditBackWalletTileProps = Omit<WalletTileProps, 'label' | 'footer'> & {
  expirationDate?: Date;
};

export function CreditBackWalletTile({ expirationDate, ...tile }: CreditBackWalletTileProps) {
  const { terms } = useAppConfig().links;
  const footer = (
    <View style={styles.row}>
      <InfoText style={styles.line}>
        {expirationDate && money(tile.balance).value !== 0
          ? `Expires ${DateTime.fromJSDate(expirationDate).toFormat('MM/dd/yyyy')}`
          : 'Pay or Refer to Earn'}
      </InfoText>
      <Touchable accessibilityRole="link" onPress={terms.open} style={styles.terms}>
        <InfoText opacity={0.6}>View Terms</InfoText>
      </Touchable>
    </View>
  );
  return <WalletTile {...tile} label={CREDIT_BACK_NAME} footer={footer} />;
}

const RADIUS = 16;

const styles = StyleSheet.create({
  tile: { padding: spacing.screenPadding, borderWidth: 1, borderRadius: RADIUS },
  aboveFooter: { borderBottomLeftRadius: 0, borderBottomRightRadius: 0 },
  label: { fontFamily: fonts.bold },
  balance: {
    marginVertical: 6,
    fontFamily: fonts.extrabold,
    fontSize: ResponsiveSize(30),
    lineHeight: ResponsiveSize(36),
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.small },
  line: { flex: 1, lineHeight: 18 },
  footer: {
    paddingHorizontal: spacing.screenPadding,
    borderWidth: 1,
    borderTopWidth: 0,
    borderBottomLeftRadius: RADIUS,
    borderBottomRightRadius: RADIUS,
  },
  terms: { height: 44, justifyContent: 'center' },
});
