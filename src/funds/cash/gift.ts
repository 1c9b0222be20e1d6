import type { Money } from '@/core/money';

export type GiftDeliveryType = 'sms' | 'email' | 'other';

/** A gift as its giver sees it. */
export type Gift = {
  id: number;
  /** The restaurant group whose balance the gift carries. */
  groupName: string;
  amount: Money;
  recipient: string;
  message: string;
  /** What the recipient enters to claim it. */
  code: string;
  /** The group's slug. The cash balance is "cash", and in the history also "pass". */
  account: string;
  claimed?: boolean;
  revoked?: boolean;
  /** Absent counts as "other". */
  deliveryType?: GiftDeliveryType;
  email?: string;
  /** The day on which the e-mail is to be sent. */
  dateScheduled?: Date;
};
