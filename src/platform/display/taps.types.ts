export type Taps = {
  /** For the view around the whole app: through it the second half of a double tap presses nothing. */
  guard: object;
  /**
   * Whether the latest touch was such a half. Whatever hears of it anyhow asks as it is tapped: a phone's own view,
   * such as the map, or a button that a gesture handler listens to.
   */
  isSecond(): boolean;
  /**
   * When the finger came down whose press is being answered, by `performance.now()`. Nothing when the press is
   * a key's or a screen reader's.
   */
  touchedAt(): number | undefined;
};
