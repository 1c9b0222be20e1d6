export type ScreenReader = {
  announce(text: string): void;
  /** Goes to a view, but never away from a field that is being filled in. */
  focus(view: unknown): void;
  /** Goes into a modal that has opened. The result leads back to where the member was. */
  enter(modal: unknown): () => void;
};
