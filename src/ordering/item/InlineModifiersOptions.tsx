import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { fadeNextLayout } from '@/platform/display/layoutFade';
import { fonts, spacing, useTheme } from '@/ui/theme';
import { Label } from '@/ui/typography';
import { resolveGroups } from '../model/item/resolveGroups';
import type { ModifierGroup, ModifierOption } from '../model/orderMenu';
import { isSizePriced } from '../model/pricing/sizePricing';
import type { OptionSelections } from '../model/selections';
import type { ItemCounts } from '../model/stock';
import { useCurrentOrder } from '../order/CurrentOrderProvider';
import {
  MultiAddonModifier,
  MultiChoiceModifier,
  OutOfStockModifier,
  SingleChoiceModifier,
} from './ModiferOptions';
import { allowanceOf, controlOf, quantityOf, withNestedDefaults } from './picks';

export const LAYOUT_FADE = 200;

export type GroupProps = {
  modifier: ModifierGroup;
  selections: OptionSelections;
  setSelections: (selections: OptionSelections) => void;
  itemQuantity: number;
  /** What is left after the basket and this item. Without it nothing is limited. */
  itemAvailability?: ItemCounts;
};

type InlineProps = GroupProps & {
  /** The id of the group that lacks a choice. */
  invalidModifier?: string;
  isNested?: boolean;
};

const rows = {
  outOfStock: OutOfStockModifier,
  stepper: MultiAddonModifier,
  checkbox: MultiChoiceModifier,
  radio: SingleChoiceModifier,
};

/** The rows of one group, and the groups that its chosen options open. */
export function InlineModifiersOptions(props: InlineProps) {
  const { modifier, selections, setSelections, itemQuantity, isNested } = props;
  const stock = props.itemAvailability ?? {};
  const { modifierGroups: groups, menu } = useCurrentOrder().order;
  const opensGroups = (option: ModifierOption) => isNested || !isSizePriced(option);

  function rowOf(option: ModifierOption) {
    const row = { option, modifier, value: selections };
    const allowance = allowanceOf(option, stock, itemQuantity);
    const Row = rows[controlOf(row, allowance)];
    // The last one that is left may be this very choice: then nothing remains either.
    const isSoldOut =
      allowance < 0 || menu?.itemAvailability[option.menuItemPosId ?? ''] === 'OUT_OF_STOCK';
    function change(value: OptionSelections) {
      fadeNextLayout(LAYOUT_FADE);
      setSelections(
        opensGroups(option) ? withNestedDefaults({ ...row, value }, stock, groups) : value,
      );
    }
    return (
      <Row
        {...{ ...row, itemQuantity, isNested, isSoldOut }}
        maxQuantity={allowance + quantityOf(row)}
        onChangeValue={change}
      />
    );
  }

  function getInlineModifiers(option: ModifierOption) {
    const chosen = selections[option.posId];
    if (!chosen?.quantity || !opensGroups(option)) return null;
    return resolveGroups(option, groups).map((nested) => (
      <InlineModifierBlock
        key={`${option.posId} ${nested.posId}`}
        {...props}
        modifier={nested}
        selections={chosen.modifiers?.[nested.posId] ?? {}}
        setSelections={(picks) => {
          const modifiers = { ...chosen.modifiers, [nested.posId]: picks };
          setSelections({ ...selections, [option.posId]: { ...chosen, modifiers } });
        }}
      />
    ));
  }

  return (
    <>
      {modifier.modifierOptions.map((option) => (
        <Fragment key={option.posId}>
          {rowOf(option)}
          {!isNested && getInlineModifiers(option)}
        </Fragment>
      ))}
      {isNested && modifier.modifierOptions.flatMap(getInlineModifiers)}
    </>
  );
}

function InlineModifierBlock(props: InlineProps) {
  const { name, posId } = props.modifier;
  const { red, fontColor, separatorColor } = useTheme();
  const color = props.invalidModifier === posId ? red : fontColor;
  return (
    <View role="group" aria-label={name} style={styles.block}>
      <View style={[styles.rule, { backgroundColor: separatorColor }]} />
      <View style={styles.header}>
        <View style={[styles.dot, { backgroundColor: color }]} />
        <Label color={color} style={styles.name}>
          {name}
        </Label>
      </View>
      <InlineModifiersOptions {...props} isNested />
    </View>
  );
}

const DOT = 8;

const styles = StyleSheet.create({
  block: { marginLeft: spacing.screenPadding + DOT / 2, marginBottom: 4 },
  rule: { position: 'absolute', top: 20, bottom: 6, left: -1, width: 2, borderRadius: 1 },
  header: { justifyContent: 'center', minHeight: 36, paddingHorizontal: spacing.screenPadding },
  dot: { position: 'absolute', left: -DOT / 2, width: DOT, height: DOT, borderRadius: DOT / 2 },
  name: { fontFamily: fonts.bold },
});
