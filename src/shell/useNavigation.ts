import { useNavigation as useAnyNavigation } from '@react-navigation/native';
import type { ScreenNavigation } from './routes';

/** The navigation of the screen that the caller stands in. */
export const useNavigation = () => useAnyNavigation() as unknown as ScreenNavigation;
