import { RethinkSans_400Regular } from '@expo-google-fonts/rethink-sans/400Regular';
import { RethinkSans_500Medium } from '@expo-google-fonts/rethink-sans/500Medium';
import { RethinkSans_600SemiBold } from '@expo-google-fonts/rethink-sans/600SemiBold';
import { RethinkSans_700Bold } from '@expo-google-fonts/rethink-sans/700Bold';
import { RethinkSans_800ExtraBold } from '@expo-google-fonts/rethink-sans/800ExtraBold';
import { useFonts } from 'expo-font';
import { fonts } from '.';

/** True once text can be drawn: in the app's own type or, if that fails to load, in the system's. */
export function useFontsReady(): boolean {
  const [loaded, error] = useFonts({
    [fonts.regular]: RethinkSans_400Regular,
    [fonts.medium]: RethinkSans_500Medium,
    [fonts.semibold]: RethinkSans_600SemiBold,
    [fonts.bold]: RethinkSans_700Bold,
    [fonts.extrabold]: RethinkSans_800ExtraBold,
  });
  return loaded || error !== null;
}
