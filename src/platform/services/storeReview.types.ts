export type StoreReview = {
  /** False without a store: in a browser, in a build for testers, on Android without Play. */
  isAvailable(): Promise<boolean>;
  /** Asks the system for its prompt to rate the app. False: it is known not to have shown. */
  request(): Promise<boolean>;
};
