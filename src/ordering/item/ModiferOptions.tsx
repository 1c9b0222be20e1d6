// The row of one option, in each of its forms.
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { formatCurrency } from '@/core/money';
import { Concealable } from '@/ui/Concealable';
import { CheckBox } from '@/ui/fields/CheckBox';
import { RadioButton } from '@/ui/fields/RadioButton';
import { ChevronRightIcon } from '@/ui/icons';
import { pressedBySpace } from '@/ui/keyPresses';
import { Touchable } from '@/ui/Touchable';
import { fonts, spacing, useTheme } from '@/ui/theme';
import { ResponsiveSize } from '@/ui/theme/responsive';
import { InfoText, Label } from '@/ui/typography';
import { useSizePricing } from '../model/pricing/useSizePricing';
import type { OptionSelections } from '../model/selections';
import { Warning } from '../Warning';
import { tellGroupIsFull, tellStockLimit } from './limitToasts';
import { MenuAddonButton } from './MenuAddonButton';
import {
  isFull,
  limitOnCount,
  type OptionInGroup,
  quantityOf,
  toggleAmongOthers,
  toggleSingle,
  withCount,
} from './picks';

type OptionRowProps = OptionInGroup & {
  /** Gets all choices of the group. */
  onChangeValue: (value: OptionSelections) => void;
  itemQuantity: number;
  /** The count of this option that the stock allows. */
  maxQuantity: number;
  isNested?: boolean;
  /** It was chosen before the restaurant ran out of it. */
  isSoldOut?: boolean;
};

export const SingleChoiceModifier = (row: OptionRowProps) => (
  <ChoiceRow
    {...row}
    role="radio"
    toggleSelection={(sizes) => row.onChangeValue(toggleSingle(row, sizes))}
    mark={<RadioButton active={quantityOf(row) === 1} style={styles.ring} />}
  />
);

export function MultiChoiceModifier(row: OptionRowProps) {
  function toggleSelection(sizes?: OptionSelections) {
    const value = toggleAmongOthers(row, sizes);
    if (value) row.onChangeValue(value);
  }
  return (
    <ChoiceRow
      {...row}
      role="checkbox"
      toggleSelection={toggleSelection}
      exceedsMaxSelections={isFull(row)}
      mark={<CheckBox active={quantityOf(row) === 1} size={MARK} />}
    />
  );
}

export function MultiAddonModifier(row: OptionRowProps) {
  const { option, modifier } = row;
  function updateModifierQuantity(count: number) {
    const limit = limitOnCount(row, count, row.maxQuantity);
    if (limit === 'stock') tellStockLimit(option.name);
    else if (limit === 'maximum') tellGroupIsFull(modifier.name);
    else row.onChangeValue(withCount(row, count));
  }
  return (
    <View style={rowStyle(row)}>
      <NameAndPrice name={option.name} price={option.price} isSoldOut={row.isSoldOut} />
      <MenuAddonButton
        name={option.name}
        value={quantityOf(row)}
        onChangeValue={updateModifierQuantity}
      />
    </View>
  );
}

export const OutOfStockModifier = (row: OptionRowProps) => (
  <View style={rowStyle(row)}>
    <Label color="secondaryTextColor" style={[styles.texts, styles.name]}>
      {row.option.name}
    </Label>
    <InfoText color="secondaryTextColor">Not available</InfoText>
  </View>
);

type ChoiceRowProps = OptionRowProps & {
  role: 'radio' | 'checkbox';
  mark: ReactNode;
  exceedsMaxSelections?: boolean;
  toggleSelection: (sizes?: OptionSelections) => void;
};

function ChoiceRow({ role, mark, ...row }: ChoiceRowProps) {
  const { tileAction, fontColor } = useTheme();
  const { onModifierSelect, ...pricing } = useSizePricing(row);
  return (
    <>
      <Touchable
        role={role}
        aria-checked={quantityOf(row) === 1}
        onPress={onModifierSelect}
        {...pressedBySpace(onModifierSelect)}
        style={rowStyle(row)}
      >
        <NameAndPrice
          name={row.option.name}
          price={pricing.modifierPrice}
          isSoldOut={row.isSoldOut}
        />
        <Concealable hidden style={styles.mark}>
          {mark}
        </Concealable>
      </Touchable>
      {pricing.isSizePricing && (
        <Touchable
          accessibilityRole="button"
          onPress={onModifierSelect}
          style={[styles.sizeButton, { backgroundColor: tileAction }]}
        >
          <View style={styles.texts}>
            <InfoText style={styles.sizeName}>{pricing.sizeModifierName}</InfoText>
            {pricing.hasSizeSelections && (
              <InfoText color="secondaryTextColor">{pricing.sizeSubLabel}</InfoText>
            )}
          </View>
          <ChevronRightIcon width={12} height={12} fill={fontColor} />
        </Touchable>
      )}
    </>
  );
}

type NameAndPriceProps = { name: string; price: number; isSoldOut?: boolean };

const NameAndPrice = ({ name, price, isSoldOut }: NameAndPriceProps) => (
  <View style={styles.texts}>
    <Label style={styles.name}>{name}</Label>
    {isSoldOut && <Warning text="Sold out" />}
    {price !== 0 && <InfoText color="secondaryTextColor">+ {formatCurrency(price)}</InfoText>}
  </View>
);

const rowStyle = ({ isNested }: OptionRowProps) => [styles.row, isNested && styles.nestedRow];

const MARK = 24;

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.small,
    minHeight: 54,
    paddingVertical: 8,
    paddingHorizontal: spacing.screenPadding,
    outlineOffset: -2,
  },
  nestedRow: { minHeight: 46, paddingVertical: 6 },
  texts: { flex: 1, gap: 3 },
  name: { lineHeight: ResponsiveSize(20) },
  // In line with the wider plus of an add-on.
  mark: { marginRight: 2, pointerEvents: 'none' },
  ring: { width: MARK, height: MARK },
  sizeButton: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 44,
    marginHorizontal: spacing.screenPadding,
    marginBottom: 6,
    paddingVertical: 8,
    paddingLeft: spacing.medium,
    paddingRight: 8,
    borderRadius: 12,
  },
  sizeName: { fontFamily: fonts.bold },
});
