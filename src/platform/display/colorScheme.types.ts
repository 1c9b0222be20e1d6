export type ColorSchemeName = 'light' | 'dark';

/** The light or dark look that the device asks for, if it asks for one. */
export type ColorScheme = {
  get(): ColorSchemeName | undefined;
  subscribe(listener: (scheme: ColorSchemeName | undefined) => void): () => void;
  /**
   * Has the system draw its keyboards, dialogs and calendars in this look, which then passes for the
   * device's. Without one they follow the device again.
   */
  impose(scheme?: ColorSchemeName): void;
  /** Has Android draw its buttons beneath the app, and the strip under them, to suit this look. */
  matchButtons(scheme: ColorSchemeName): void;
};
