import { useActiveOrders } from '@/payment/history/activeOrdersQuery';
import type { Transaction } from '@/store/records/transaction';
import { DropdownSelector } from '@/ui/fields/DropdownSelector';

const NEWEST = 5;

type OrderSelectorProps = {
  /** The order that the member came from. It is offered however old it is. */
  given?: Transaction;
  value?: Transaction;
  onChange: (order: Transaction) => void;
};

/** Which online order a report is about. */
export function OrderSelector({ given, value, onChange }: OrderSelectorProps) {
  const newest = useActiveOrders().transactions.slice(0, NEWEST);
  const orders = given && !newest.some(({ id }) => id === given.id) ? [given, ...newest] : newest;
  return (
    <DropdownSelector
      label="Restaurant Order"
      options={orders.map(toOption)}
      value={value && toOption(value)}
      onChange={(option) => onChange(option.value)}
      autoSelectFirstOption
    />
  );
}

const toOption = (order: Transaction) => ({
  value: order,
  label: [order.title, order.date].filter(Boolean).join(' • '),
});
