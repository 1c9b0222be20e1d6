import type { PaymentMethod } from '@/store/records/user';

/** The phone's wallet is no card that the server knows, until it has been saved as one. */
export const savedCardOf = (method: PaymentMethod | undefined) =>
  method?.type === 'Native' ? undefined : method;
