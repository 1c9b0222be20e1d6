export type WebBrowser = {
  /** Shows a page over the app. Fails when the phone has no browser for that. */
  open(address: string, look: { toolbarColor: string }): Promise<void>;
  /** Closing when nothing is open is no error. */
  close(): Promise<void>;
};
