export type ScreenReader = {
  announce(text: string): void;
  /** Goes to a view, unless the member has meanwhile gone to something beside it. */
  focus(view: unknown): void;
  /** Goes into a modal that has opened. The result leads back to where the member was. */
  enter(modal: unknown): () => void;
};
