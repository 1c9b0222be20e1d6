export type Cookies = {
  /** Forgets what pages inside the app have kept about the member. */
  clearAll(): Promise<void>;
};
