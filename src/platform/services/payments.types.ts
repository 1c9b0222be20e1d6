import type { ReactElement, ReactNode } from 'react';

type Settings = { publishableKey: string; urlScheme: string; merchantIdentifier: string };

/** The SDK of the service that charges cards. */
export type Payments = {
  initialise(settings: Settings): Promise<void>;
  Provider(props: Settings & { children?: ReactNode }): ReactElement;
};
