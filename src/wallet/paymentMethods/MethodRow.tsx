import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { CardName } from '@/funds/cards/CardName';
import { PaymentBrandIcons } from '@/funds/cards/CardRow';
import type { PaymentMethod } from '@/store/records/user';
import { Touchable } from '@/ui/Touchable';
import { spacing } from '@/ui/theme';
import { InfoText } from '@/ui/typography';

type MethodRowProps = ComponentProps<typeof Touchable> & {
  icon?: ReactNode;
  label: string;
  /** A card's last four digits. */
  ending?: string;
  details?: ReactNode;
  /** At the row's end. */
  chevron?: ReactNode;
};

/** The shape of every row about a way to pay. */
export const MethodRow = ({
  icon,
  label,
  ending,
  details,
  chevron,
  style,
  ...row
}: MethodRowProps) => (
  <Touchable
    accessibilityRole="button"
    disabled={!row.onPress}
    {...row}
    style={[styles.row, style]}
  >
    {icon}
    <View style={styles.texts}>
      <CardName label={label} ending={ending} />
      {details}
    </View>
    {chevron}
  </Touchable>
);

/** What a `MethodRow` shows of a card, or of the phone's wallet. */
export function methodLines(method: PaymentMethod, { isExpired = false } = {}) {
  const { type, icon: brand, label, nickname, expiry } = method;
  const Icon = PaymentBrandIcons[brand];
  const isCard = type !== 'Native';
  return {
    icon: Icon && <Icon width={32} height={22} />,
    label: isCard ? nickname || brand : label,
    ending: isCard ? `••••${label}` : undefined,
    details: <Details method={method} isExpired={isExpired} />,
    accessibilityLabel: isCard
      ? `Payment method ${brand} ending in ${label}, expires ${expiry}`
      : label,
  };
}

type DetailsProps = { method: PaymentMethod; isExpired: boolean };

function Details({ method: { isDefault, expiry }, isExpired }: DetailsProps) {
  const hasStatus = isExpired || isDefault;
  if (!hasStatus && !expiry) return null;
  return (
    <View style={styles.details}>
      {hasStatus && (
        <InfoText color={isExpired ? 'red' : 'borderBlue'}>
          {isExpired ? 'Expired' : 'Default'}
        </InfoText>
      )}
      {hasStatus && expiry !== '' && <InfoText opacity={0.5}>•</InfoText>}
      {expiry !== '' && <InfoText opacity={0.5}>{`Exp. ${expiry}`}</InfoText>}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.medium,
    minHeight: 68,
    paddingHorizontal: spacing.screenPadding,
  },
  texts: { flex: 1, gap: 5 },
  details: { flexDirection: 'row', gap: 6 },
});
