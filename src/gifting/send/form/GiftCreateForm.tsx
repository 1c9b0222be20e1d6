import { useModalOpenTracking } from '@/ui/tracking';
import { AccountGiftCreateForm } from './AccountGiftCreateForm';
import { CashGiftCreateForm } from './CashGiftCreateForm';
import type { GiftFormProps } from './useGiftMaking';

export function GiftCreateForm(page: GiftFormProps) {
  useModalOpenTracking('visit_share_your_balance_screen');
  if (page.selectedHouseAccount === 'cash') return <CashGiftCreateForm {...page} />;
  return page.group ? <AccountGiftCreateForm {...page} group={page.group} /> : null;
}
