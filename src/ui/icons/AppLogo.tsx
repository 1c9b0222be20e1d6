import { type ImageStyle, type StyleProp, StyleSheet, View } from 'react-native';
import { useBranding } from '@/ui/enterprises/appConfig';
import { Image, type ImageProps } from '@/ui/Image';
import { useTheme } from '@/ui/theme';

type AppLogoProps = Pick<ImageProps, 'contentPosition'> & {
  /** Which of the two pictures; that of the current theme when absent. */
  theme?: 'light' | 'dark';
  width?: number;
  height?: number;
  style?: StyleProp<ImageStyle>;
};

/** The logo of the running edition, whole and as large as its box allows. */
export function AppLogo({ theme, width, height, style, contentPosition }: AppLogoProps) {
  const { logo } = useBranding();
  const current = useTheme().type === 'light' ? 'light' : 'dark';
  const own = StyleSheet.flatten(style);
  const box = { width: width ?? own?.width, height: height ?? own?.height };
  return (
    <View style={[styles.box, box]}>
      <Image
        source={logo}
        themeType={theme ?? current}
        contentFit="contain"
        contentPosition={contentPosition}
        style={[style, box]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  box: { alignItems: 'flex-start', justifyContent: 'flex-start' },
});
