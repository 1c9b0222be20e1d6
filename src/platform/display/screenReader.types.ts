export type ScreenReader = {
  isOn(): Promise<boolean>;
  /** Tells when it is switched on or off. The result ends that. */
  onChange(listener: () => void): () => void;
  announce(text: string): void;
  /** Reads out what a modal says as it opens. A browser does so by itself, from the modal's name. */
  readOut(text: string): void;
  /** Goes to a view, unless the member has meanwhile gone to something beside it. */
  focus(view: unknown): void;
  /** Goes into a modal that has opened. The result leads back to where the member was. */
  enter(modal: unknown): () => void;
};
