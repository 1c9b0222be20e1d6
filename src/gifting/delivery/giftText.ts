import { apiPath } from '@/core/api/apiPath';
import { utoa } from '@/core/base64';
import { formatCurrency, type Money, money } from '@/core/money';
import { universalLocationsLabel } from '@/domain/labels';
import { buildWebAppUrl } from '@/ui/web/webLinks';

/** A gift that was just made, or one from the history. */
export type SharedGift = {
  id: number;
  amount: Money | number;
  groupName: string;
  code?: string;
  account?: string;
  message?: string;
};

/** The web app reads from the fragment what to show before the gift is claimed. */
function redeemLink({ code = '', account = '', amount }: SharedGift): string {
  const preview = utoa(`${account},${money(amount).value}`);
  return `${buildWebAppUrl(apiPath`redeem/${code}`)}#${preview}`;
}

/** What the recipient reads. */
export function giftText(gift: SharedGift): string {
  const isCash = gift.account === 'cash' || gift.account === 'pass';
  const where = isCash
    ? `for you to spend at any of ${universalLocationsLabel()}+ restaurants, clubs and cafés on Savora`
    : `to ${gift.groupName}`;
  const claim = `Claim now through the Savora App (gift code ${gift.code ?? ''}): ${redeemLink(gift)}`;
  return `Here's a gift of ${formatCurrency(gift.amount, false)} ${where}. ${claim}`;
}
