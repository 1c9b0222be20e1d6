/**
 * Listens to the phone's own "back", and in a browser to its back button and the Escape key. The latest
 * listener is asked first; one that answers true has used the press up. Returns the way out.
 */
export type OnBackPress = (listener: () => boolean) => () => void;

/**
 * What "back" does when no listener has used it, for a browser: phones know it by themselves. The
 * operation answers false when there is nothing to go back to. Returns the way out.
 */
export type FollowBackButton = (goBack: () => boolean) => () => void;
