import type { ComponentProps, ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PaymentMethod } from '@/store/records/user';
import {
  AmexCardIcon,
  GenericCardIcon,
  type IconProps,
  MastercardCardIcon,
  VisaCardIcon,
} from '@/ui/icons';
import { Touchable } from '@/ui/Touchable';
import { SubText } from '@/ui/typography';
import { CardName } from './CardName';
import { ApplePayIcon, GooglePayIcon } from './payMarks';

/** By a card's `icon`. */
export const PaymentBrandIcons: Record<string, ComponentType<IconProps> | undefined> = {
  Visa: VisaCardIcon,
  MasterCard: MastercardCardIcon,
  'American Express': AmexCardIcon,
  Apple: ApplePayIcon,
  Google: GooglePayIcon,
};

export const generateCardLabel = ({ nickname, label, name }: PaymentMethod) =>
  nickname ? `${nickname} *${label}` : name;

/** What a `CardRow` shows of a card. */
export const cardLine = (card: PaymentMethod) => ({
  icon: PaymentBrandIcons[card.icon],
  ...(card.nickname ? { label: card.nickname, ending: `*${card.label}` } : { label: card.name }),
  info: card.expiry,
});

type CardRowProps = ComponentProps<typeof Touchable> & {
  icon?: ComponentType<IconProps>;
  label: string;
  ending?: string;
  labelSuffix?: string;
  /** The expiry. */
  info?: string;
};

export const CardRow = ({
  icon: Icon = GenericCardIcon,
  label,
  ending,
  labelSuffix,
  info,
  style,
  ...touchable
}: CardRowProps) => (
  <Touchable
    accessibilityRole={touchable.onPress && 'button'}
    activeOpacity={0.7}
    {...touchable}
    style={[styles.row, style]}
  >
    <Icon width={32} height={32} />
    <View style={styles.texts}>
      <CardName label={label} ending={[ending, labelSuffix].filter(Boolean).join(' ')} />
      {info ? <SubText color="placeholderColor">Exp. {info}</SubText> : null}
    </View>
  </Touchable>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 44 },
  texts: { flex: 1, gap: 3 },
});
