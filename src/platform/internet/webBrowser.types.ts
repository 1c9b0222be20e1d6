export type WebBrowser = {
  /** Shows a page over the app. Fails when the phone has no browser for that. */
  open(address: string, look: { toolbarColor: string }): Promise<void>;
  /** A hint that the page may be opened soon. It opens nothing and never fails. */
  prepare(address: string): void;
  /** Closing when nothing is open is no error. */
  close(): Promise<void>;
};
