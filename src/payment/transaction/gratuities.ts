import { money, sum } from '@/core/money';
import type { ServiceCharge } from '@/store/records/ticket';
import { isCardBilled } from '../bill/billParts';

/** The lines that go on the card on top of the bill: its card-billed charges, then the tip. */
export function gratuitiesOf(charges: ServiceCharge[] = [], tip = 0) {
  const automatic = charges.find(({ type }) => type === 'gratuity');
  const tipLine: ServiceCharge = {
    type: 'gratuity',
    label: automatic?.displayCharge ? 'Additional Tip' : 'Tip',
    total: money(tip),
    amount: money(tip),
    remaining: money(0),
    billCard: true,
    displayCharge: true,
    nativePayOnly: false,
  };
  const gratuities = [...charges, tipLine].filter(
    (line) => isCardBilled(line) && line.amount.value > 0,
  );
  const counted = gratuities.filter(({ nativePayOnly }) => !nativePayOnly);
  return { gratuities, gratuitiesTotal: sum(counted.map(({ amount }) => amount)).value };
}
