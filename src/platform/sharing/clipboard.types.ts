export type Clipboard = {
  /** Fails when the device refuses. */
  copy(text: string): Promise<void>;
};
