import type { ReactElement, ReactNode } from 'react';

type Settings = { publishableKey: string; urlScheme: string; merchantIdentifier: string };

/** The amount is in dollars, as a plain decimal number: "12.5". */
export type SheetLine = {
  label: string;
  amount: string;
  /** The amount isn't known yet. */
  isPending?: boolean;
};

/** What the sheet of Apple Pay or Google Pay shows. */
type WalletSheet = {
  /** The last one is the total. */
  lines: SheetLine[];
  merchantName: string;
  merchantCountryCode: string;
  currencyCode: string;
  /** Of Google Pay. */
  isTestEnvironment: boolean;
};

/** The SDK of the service that charges cards. */
export type Payments = {
  initialise(settings: Settings): Promise<void>;
  Provider(props: Settings & { children?: ReactNode }): ReactElement;
  isWalletSupported(isTestEnvironment: boolean): Promise<boolean>;
  /** Shows the sheet. No token: the member closed it, or the wallet refused. */
  createWalletToken(sheet: WalletSheet): Promise<string | undefined>;
};
