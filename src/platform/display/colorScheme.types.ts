export type ColorSchemeName = 'light' | 'dark';

/** The light or dark look that the device asks for, if it asks for one. */
export type ColorScheme = {
  get(): ColorSchemeName | undefined;
  subscribe(listener: (scheme: ColorSchemeName | undefined) => void): () => void;
};
