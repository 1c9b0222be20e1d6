export type ScreenReader = {
  announce(text: string): void;
  /** Goes to a view, but never away from a field that is being filled in. */
  focus(view: unknown): void;
  /** Remembers where the member is. The result leads back there. */
  keepPlace(): () => void;
};
