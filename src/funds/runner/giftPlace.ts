import { stableHash } from '@/core/stableHashing';

/** A gift is known again by its account and its recipient, whose name isn't kept. */
export const giftPlace = (account: string, recipient: string) =>
  `${account}/#${stableHash(recipient.trim().toLowerCase())}`;

export const isRecipientHidden = (place: string) => /\/#\d+$/.test(place);

export function withHiddenRecipient(place: string) {
  const [account = '', ...recipient] = place.split('/');
  return giftPlace(account, recipient.join('/'));
}
