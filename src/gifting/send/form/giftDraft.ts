import { DateTime } from 'luxon';
import type { GiftDeliveryType } from '@/funds/cash/gift';
import { type CurrencyInputValue, noAmount } from '@/ui/fields/currencyInput';
import { createEmailValidator } from '@/ui/fields/validators';

/** What the giver has filled in so far. */
export type GiftDraft = {
  recipient: string;
  message: string;
  /** Of a gift out of a balance. */
  amount: CurrencyInputValue;
  /** A group's gift that is sent later goes by "email". */
  deliveryType: GiftDeliveryType;
  email: string;
  /** The day for the e-mail, once the giver has picked one. */
  date?: Date;
  /** Who gets the bonus of a bought cash gift. */
  bonusDestination: 'self' | 'gift';
};

export const emptyDraft: GiftDraft = {
  recipient: '',
  message: '',
  amount: noAmount,
  deliveryType: 'sms',
  email: '',
  bonusDestination: 'gift',
};

/** What pays for the gift. */
export type Funding = { balance: number } | { option?: object; card?: object };

export const isEmail = (address: string) => createEmailValidator()(address) === true;

export const isCovered = ({ value }: CurrencyInputValue, balance: number, moreThan = 0) =>
  value !== null && value > moreThan && value <= balance;

function isComplete(draft: GiftDraft, funding: Funding, moreThan?: number): boolean {
  const isFunded =
    'balance' in funding
      ? isCovered(draft.amount, funding.balance, moreThan)
      : Boolean(funding.option && funding.card);
  const isAddressed = draft.deliveryType !== 'email' || isEmail(draft.email);
  return isFunded && isAddressed && draft.recipient.trim() !== '';
}

export const isCashGiftComplete = (draft: GiftDraft, funding: Funding) =>
  isComplete(draft, funding);

const TOO_SMALL_FOR_A_GROUP = 0.51;

export const isAccountGiftComplete = (draft: GiftDraft, funding: Funding) =>
  isComplete(draft, funding, TOO_SMALL_FOR_A_GROUP) &&
  (draft.deliveryType !== 'email' || draft.date !== undefined);

/** A day that has passed while the form was open is to be chosen anew. */
export const standingDraft = (draft: GiftDraft, today: DateTime): GiftDraft =>
  draft.date && DateTime.fromJSDate(draft.date) < today.startOf('day')
    ? { ...draft, date: undefined }
    : draft;

/** The date, when it lies after today on the device's calendar. */
export const laterDay = (date: Date | undefined, today: DateTime) =>
  date && DateTime.fromJSDate(date) > today.endOf('day') ? date : undefined;
