import type { ParamListBase } from '@react-navigation/native';

/** What the start-up screen is told by the flow that sends the app back to it. */
export type LoadingParams = {
  /** Rebuild the catalog before the app shows. */
  forceUpdateCache?: boolean;
  giftCode?: string;
  invalidGiftCode?: boolean;
  showEmailVerificationToast?: boolean;
};

export interface RootRoutes extends ParamListBase {
  Loading: LoadingParams | undefined;
  Login: object | undefined;
  App: object | undefined;
  NoConnection: undefined;
  NetworkConfig: undefined;
  TolvoTombstone: undefined;
  Onboarding: object | undefined;
}
