import savora from '@/assets/images/savora.png';
import savoraDark from '@/assets/images/savora-dark.png';
import { getCloudinaryURL, type ThemedImage } from '@/core/images';
import type { Money } from '@/core/money';
import { moneyOf, numberOf, required, textOf } from '@/core/wire';
import { store } from '@/store/store';

/** POST /api/v5/claim_gift */
export type ClaimedGiftRecord = {
  /** "cash" for the cash balance; any other is a group's. */
  account_type?: string | null;
  credit_gift: { amount: number | string };
  credit?: {
    project_slug: string;
    project: {
      name: string;
      record_id: number;
      locations: unknown[];
      logo_path?: string | null;
      white_logo_path?: string | null;
    };
  } | null;
};

/** A gift as the member who has just claimed it sees it. */
export type RedeemedGift = {
  /** As the member entered it. */
  code: string;
  /** Null for cash. */
  groupName: string | null;
  /** -1 for cash. */
  groupId: number;
  /** The group's slug, or "cash". */
  account: string;
  brandImage: ThemedImage;
  amount: Money;
  /** At how many it can be spent. */
  locations: number;
};

function logoAt(path: unknown) {
  const text = textOf(path);
  return text ? getCloudinaryURL(text) : undefined;
}

/** The gift is the member's by now, so all that it can't do without is its amount. */
export function transformApiGift(record: ClaimedGiftRecord, code: string): RedeemedGift {
  const amount = required(moneyOf(record.credit_gift?.amount));
  if (record.account_type === 'cash')
    return {
      code,
      groupName: null,
      groupId: -1,
      account: 'cash',
      brandImage: { dark: savora, light: savoraDark },
      amount,
      locations: Object.keys(store.getState().brands.locations).length,
    };

  const group = record.credit?.project;
  return {
    code,
    groupName: textOf(group?.name) ?? '',
    groupId: numberOf(group?.record_id) ?? -1,
    account: textOf(record.credit?.project_slug) ?? '',
    brandImage: { dark: logoAt(group?.white_logo_path), light: logoAt(group?.logo_path) },
    amount,
    locations: Array.isArray(group?.locations) ? group.locations.length : 0,
  };
}
