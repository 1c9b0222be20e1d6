import { DateTime } from 'luxon';
import { SavoraAPI } from '@/core/api/SavoraAPI';
import type { Gift } from '@/funds/cash/gift';
import { linking } from '@/platform/internet/linking';
import { device } from '@/platform/system/device';
import { share } from '@/shell/sharing';
import type { AlertConfig } from '@/ui/alert/alertConfig';
import { giftText, type SharedGift } from './giftText';

/** POST /api/v3/send_grid_email */
export type GiftEmailBody = {
  recipient_email: string;
  account?: string;
  message?: string;
  gift_id: number;
  /** Such as "2026-01-05". Absent: at once. */
  send_date?: string;
};

/** The giver waits for the answer before they see the code of a gift that they have paid. */
const EMAIL_LIMIT = 30_000;

/** Has the backend send the gift, now or on a day of the device's calendar. Never fails. */
export async function sendBrandedGift(
  email: string,
  gift: SharedGift,
  day?: Date,
): Promise<boolean> {
  const body: GiftEmailBody = {
    recipient_email: email,
    account: gift.account,
    message: gift.message,
    gift_id: gift.id,
    send_date: day && DateTime.fromJSDate(day).toFormat('yyyy-MM-dd'),
  };
  return SavoraAPI()
    .post('/api/v3/send_grid_email', body, { limit: EMAIL_LIMIT })
    .then(
      ({ status }) => status === 200,
      () => false,
    );
}

/** For the giver of a cash gift whose e-mail the backend has not taken. */
export const SCHEDULING_ISSUE: AlertConfig = {
  title: 'Scheduling Issue',
  body: 'We could not schedule your gift to be delivered via email, please share this gift using one of the other options',
  status: 'error',
  actions: [{ text: 'Continue', style: 'normal' }],
};

export const shareGift = (gift: SharedGift) => share({ message: giftText(gift) });

/** A device without an app for messages gets the share sheet. */
export async function textGift(gift: SharedGift): Promise<void> {
  const start = device.platformName === 'ios' ? 'sms:&body=' : 'sms:?body=';
  await linking.openLink(start + encodeURIComponent(giftText(gift))).catch(() => shareGift(gift));
}

/**
 * Starts a gift on the way that its giver chose: by e-mail, now or on its day, or else through the
 * share sheet. False when that failed.
 */
export const deliverGift = (gift: Gift): Promise<boolean> =>
  gift.deliveryType === 'email' && gift.email
    ? sendBrandedGift(gift.email, gift, gift.dateScheduled)
    : shareGift(gift);
