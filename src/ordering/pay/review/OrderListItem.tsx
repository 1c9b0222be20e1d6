import type { DateTime } from 'luxon';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { formatCurrency, type Money } from '@/core/money';
import { getItemNextAvailabilityLabel } from '@/ordering/model/availabilityLabels';
import type { BasketLine } from '@/ordering/model/basketLine';
import { useMenuItemOrder } from '@/ordering/model/item/useMenuItemOrder';
import { menuIsAvailable } from '@/ordering/model/orderingHours';
import type { OrderMenu, OrderMenuItem } from '@/ordering/model/orderMenu';
import { Warning } from '@/ordering/Warning';
import { fonts, spacing } from '@/ui/theme';
import { Bold, InfoText, Label } from '@/ui/typography';
import { SwipedLine } from './SwipedLine';

type LineProps = { itemOrder: BasketLine; removeItem: () => void };

type OrderListItemProps = LineProps & {
  /** The names of the parts that the restaurant has run out of. */
  soldOut: string[];
  item: OrderMenuItem;
  menu: OrderMenu;
  orderTime: DateTime;
  editItem: () => void;
};

/** A line of the basket with its choices, priced for the pickup time. */
export function OrderListItem(props: OrderListItemProps) {
  const { item, menu, orderTime, itemOrder, soldOut, editItem, removeItem } = props;
  const { price, summary } = useMenuItemOrder(menu, item, orderTime, itemOrder);
  return (
    <SwipedLine onEdit={editItem} onRemove={removeItem}>
      <Line quantity={itemOrder.quantity} name={item.name} price={price}>
        {!menuIsAvailable(orderTime, menu) && (
          <Warning
            text={`Available ${getItemNextAvailabilityLabel(orderTime, menu.availability)}`}
          />
        )}
        {soldOut.length > 0 && <Warning text={`Sold out: ${soldOut.join(', ')}`} />}
        {summary.map(({ name, label }) => (
          <InfoText key={name + label} opacity={0.7} style={styles.detail}>
            <Bold>{name}: </Bold>
            {label}
          </InfoText>
        ))}
      </Line>
    </SwipedLine>
  );
}

/** The menus no longer have its item. It would still be sent, so the member must be able to remove it. */
export const UnlistedItem = ({ itemOrder: { quantity, name, price }, removeItem }: LineProps) => (
  <SwipedLine onRemove={removeItem}>
    <Line {...{ quantity, name, price }}>
      <Warning text="No longer on the menu" />
    </Line>
  </SwipedLine>
);

type LineContent = { quantity: number; name: string; price: Money | number; children?: ReactNode };

const Line = ({ quantity, name, price, children }: LineContent) => (
  <View style={styles.line}>
    <Label style={[styles.strong, styles.quantity]}>{quantity}x</Label>
    <View style={styles.description}>
      <Label style={styles.strong}>{name}</Label>
      {children}
    </View>
    <Label style={styles.strong}>{formatCurrency(price)}</Label>
  </View>
);

const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    gap: 12,
    paddingVertical: 14,
    paddingHorizontal: spacing.screenPadding,
  },
  quantity: { minWidth: 26, textAlign: 'center' },
  description: { flex: 1, gap: 4 },
  strong: { fontFamily: fonts.bold, lineHeight: 21 },
  detail: { lineHeight: 19 },
});
