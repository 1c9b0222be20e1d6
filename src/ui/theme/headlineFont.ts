import { useFonts } from 'expo-font';
import serif from '@/assets/fonts/DMSerifDisplay-Regular.ttf';

const HEADLINE = 'TiemposHeadline-Black';

/** The style of a serif headline. Few screens need it, so it loads late: until then there is none. */
export function useHeadlineFont() {
  const [isLoaded] = useFonts({ [HEADLINE]: serif });
  return isLoaded && { fontFamily: HEADLINE };
}
