import { type BlurEvent, Platform } from 'react-native';

type MouseEvent = { target: { tagName?: string }; preventDefault(): void };

/**
 * For what is pressed while a field is filled in. A browser would take the focus from the field,
 * unless the press is on the input itself. On phones it stays there anyhow.
 */
export const keepFocus = {
  onMouseDown(event: MouseEvent) {
    if (!/^(input|textarea)$/i.test(event.target.tagName ?? '')) event.preventDefault();
  },
};

/**
 * For a list whose dragging closes the keyboard. A browser takes any scrolling for a drag, also that which
 * brings the focused field up, or comes from a list that shrinks under the typing.
 */
export const closeOnDrag = Platform.OS === 'web' ? 'none' : 'on-drag';

/** Whether the focus has gone to something outside the view. Only a browser can tell. */
export const hasLeft = (event: BlurEvent) =>
  Platform.OS === 'web' && !holds(event as unknown as FocusEvent);

const holds = ({ currentTarget, relatedTarget }: FocusEvent) =>
  (currentTarget as Node).contains(relatedTarget as Node | null);
