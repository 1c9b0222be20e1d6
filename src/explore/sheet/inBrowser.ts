import { Platform } from 'react-native';
import { FadeOut, type SharedValue, useAnimatedReaction } from 'react-native-reanimated';
import { SCREEN_HEIGHT, TAB_BAR_HEIGHT } from '@/ui/theme';

export const inBrowser = Platform.OS === 'web';

/** A browser would scroll what is merely hidden, to bring a focused row or marker into view. */
export const clipped = Platform.select<object>({
  web: { overflowX: 'clip', overflowY: 'clip' },
  default: { overflow: 'hidden' },
});

/** A browser takes the size of a covered screen away, and the sheet would fall. So it keeps its height. */
export function useKeptHeight<Layout extends { height: number }>(container: SharedValue<Layout>) {
  useAnimatedReaction(
    () => container.get().height,
    (height, former) => {
      if (inBrowser && height === 0 && former)
        container.set((layout) => ({ ...layout, height: former }));
    },
  );
}

/** A browser fades out a copy, which it lays over whatever has taken the place. */
export const fadeOut = Platform.OS === 'web' ? undefined : FadeOut.duration(200);

type FocusMove = { key: string; target: { getBoundingClientRect(): { bottom: number } } };

/** A wheel and a keyboard can't drag the sheet: it opens when they reach for what is out of sight. */
export const openedByReaching = (open: () => void) =>
  Platform.OS === 'web' && {
    onWheel: ({ deltaY }: { deltaY: number }) => deltaY > 0 && open(),
    onKeyUp: ({ key, target }: FocusMove) =>
      key === 'Tab' &&
      target.getBoundingClientRect().bottom > SCREEN_HEIGHT - TAB_BAR_HEIGHT &&
      open(),
  };
