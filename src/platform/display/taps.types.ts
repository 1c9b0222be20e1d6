export type Taps = {
  /** For the view around the whole app: through it the second half of a double tap presses nothing. */
  guard: object;
  /** Whether the latest touch was such a half: for a phone's own view, such as the map, which hears of it anyhow. */
  isSecond(): boolean;
  /**
   * When the finger came down whose press is being answered, by `performance.now()`. Nothing when the press is
   * a key's or a screen reader's.
   */
  touchedAt(): number | undefined;
};
