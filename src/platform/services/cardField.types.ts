import type { ReactElement } from 'react';

export type PartState = 'Valid' | 'Invalid' | 'Incomplete';

/** All that the app learns of a card that is being typed. */
export type CardEntry = {
  /** Empty until the number is whole. */
  last4: string;
  complete: boolean;
  validExpiryDate: PartState;
  validCVC: PartState;
};

/** Colours are written with six hexadecimal digits: the phones' fields read no others. */
type CardFieldLook = {
  backgroundColor: string;
  textColor: string;
  textErrorColor: string;
  placeholderColor: string;
  fontFamily: string;
  fontSize: number;
};

/** Takes number, expiry and security code, and fills the view that it stands in. */
export type CardFieldView = (props: {
  look: CardFieldLook;
  onCardChange(entry: CardEntry): void;
}) => ReactElement;

/** Turns what stands in the field into a token. The error is in words for the member. */
export type CreateCardToken = (postalCode: string) => Promise<{ token?: string; error?: string }>;
