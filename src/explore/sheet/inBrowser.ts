import { Platform } from 'react-native';
import { FadeOut } from 'react-native-reanimated';
import { SCREEN_HEIGHT, TAB_BAR_HEIGHT } from '@/ui/theme';

/** A browser would scroll what is merely hidden, to bring a focused row or marker into view. */
export const clipped = Platform.select<object>({
  web: { overflowX: 'clip', overflowY: 'clip' },
  default: { overflow: 'hidden' },
});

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
