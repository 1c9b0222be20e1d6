import { useNavigation as useAnyNavigation } from '@react-navigation/native';
import { NavigationRef } from '@/core/navigation';
import type { ScreenNavigation } from './routes';

/** The navigation of the screen that the caller stands in. */
export const useNavigation = () => useAnyNavigation() as unknown as ScreenNavigation;

/** The reference for code outside the screens. */
export const useNavigationRef = () => NavigationRef;
