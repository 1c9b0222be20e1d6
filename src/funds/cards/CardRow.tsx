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
import { fonts } from '@/ui/theme';
import { Label, SubText } from '@/ui/typography';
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
  label: generateCardLabel(card),
  info: card.expiry,
});

type CardRowProps = ComponentProps<typeof Touchable> & {
  icon?: ComponentType<IconProps>;
  label: string;
  labelSuffix?: string;
  /** The expiry. */
  info?: string;
};

export const CardRow = ({
  icon: Icon = GenericCardIcon,
  label,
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
      <Label numberOfLines={1} style={styles.label}>
        {labelSuffix ? `${label} ${labelSuffix}` : label}
      </Label>
      {info ? <SubText color="placeholderColor">Exp. {info}</SubText> : null}
    </View>
  </Touchable>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 44 },
  texts: { flex: 1, gap: 3 },
  label: { fontFamily: fonts.bold },
});
