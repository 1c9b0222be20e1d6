// The rows of the menu. They take nothing of the order itself, so a change of the basket renders one at most.
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Seperator } from '@/ui/layout/separators';
import { spacing, useTheme } from '@/ui/theme';
import { InfoText, type TextProps, Title } from '@/ui/typography';
import type { OrderMenu, OrderMenuItem } from '../model/orderMenu';
import type { PriceTerms } from '../model/pricing/optionPrices';
import { MenuTile } from './MenuTile';
import { isHeading, type MenuRow } from './useMenuList';

export const MenuCategoryHeading = ({ disabled, style, ...text }: TextProps) => (
  <Title
    accessibilityRole="header"
    opacity={disabled ? 0.5 : 1}
    {...text}
    style={[styles.heading, style]}
  />
);

type HeadingRowProps = { name: string; disabled: boolean; note?: string };

export const HeadingRow = memo(function HeadingRow({ name, disabled, note }: HeadingRowProps) {
  const { type } = useTheme();
  return (
    <View style={styles.headingRow}>
      <MenuCategoryHeading disabled={disabled}>{name}</MenuCategoryHeading>
      {note ? <InfoText color={type === 'light' ? 'red' : 'accentColor'}>{note}</InfoText> : null}
    </View>
  );
});

type ItemRowProps = Pick<PriceTerms, 'orderTime'> & {
  item: OrderMenuItem;
  menu: OrderMenu;
  quantity: number;
  onOpen: (item: OrderMenuItem, menu: OrderMenu) => void;
};

export const ItemRow = memo(function ItemRow({ item, menu, onOpen, ...tile }: ItemRowProps) {
  return (
    <MenuTile
      {...item}
      {...tile}
      groups={menu.modifiers}
      disabled={!menu.isAvailable}
      onPress={() => onOpen(item, menu)}
    />
  );
});

export const MenuSeparator = memo(function MenuSeparator({
  leadingItem,
}: {
  leadingItem: MenuRow;
}) {
  return isHeading(leadingItem) ? null : <Seperator style={styles.rule} />;
});

const styles = StyleSheet.create({
  headingRow: { gap: 8, marginHorizontal: spacing.screenPadding, paddingBottom: 20 },
  heading: { marginTop: 24 },
  rule: { marginVertical: 20, marginHorizontal: spacing.screenPadding },
});
