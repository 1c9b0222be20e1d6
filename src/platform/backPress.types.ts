/**
 * Listens to the phone's own "back", or to Escape on a keyboard. The latest listener is asked first;
 * one that answers true has used the press up. Returns the way out.
 */
export type OnBackPress = (listener: () => boolean) => () => void;
