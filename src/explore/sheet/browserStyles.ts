import { Platform } from 'react-native';
import { FadeOut } from 'react-native-reanimated';

/** A browser would scroll what is merely hidden, to bring a focused row or marker into view. */
export const clipped = Platform.select<object>({
  web: { overflowX: 'clip', overflowY: 'clip' },
  default: { overflow: 'hidden' },
});

/** A browser fades out a copy, which it lays over whatever has taken the place. */
export const fadeOut = Platform.OS === 'web' ? undefined : FadeOut.duration(200);
