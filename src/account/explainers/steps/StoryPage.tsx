import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { hexWithOpacity } from '@/core/colors';
import type { ImageSource } from '@/core/images';
import { Image } from '@/ui/Image';
import { ArrowIcon } from '@/ui/icons';
import { fonts, SCREEN_HEIGHT, useTheme } from '@/ui/theme';
import { ResponsiveSize } from '@/ui/theme/responsive';
import { BaseText } from '@/ui/typography';
import type { StepPageProps } from './ExplainerFrame';
import { RoundButton } from './RoundButton';

type StoryPageProps = Pick<StepPageProps, 'title' | 'index' | 'goBack'> & {
  picture: ReactNode;
  eyebrow: string;
  children: ReactNode;
};

export const useButtonShade = () => (useTheme().type === 'dark' ? 0.45 : 0.2);

/** A picture that fades into its text. It scrolls where a phone is too short for both. */
export function StoryPage({ picture, eyebrow, title, index, goBack, children }: StoryPageProps) {
  const { backgroundColor } = useTheme();
  const shade = useButtonShade();
  return (
    <>
      <ScrollView bounces={false} tabIndex={0} contentContainerStyle={styles.page}>
        {picture}
        <View style={[styles.words, { backgroundColor }]}>
          <BaseText color="gold" style={styles.eyebrow}>
            {eyebrow}
          </BaseText>
          <BaseText accessibilityRole="header" numberOfLines={2} style={styles.title}>
            {title}
          </BaseText>
          {children}
        </View>
      </ScrollView>
      {index > 0 && (
        <RoundButton label="Back" shade={shade} onPress={goBack} style={styles.back}>
          <ArrowIcon width={17} height={17} fill="white" />
        </RoundButton>
      )}
    </>
  );
}

/** Its height is a share of the screen's. */
export const StoryPhoto = ({ source, share }: { source?: ImageSource; share: number }) => (
  <View style={{ height: share * SCREEN_HEIGHT }}>
    <Image
      source={source}
      contentFit="cover"
      contentPosition="top"
      style={StyleSheet.absoluteFill}
    />
    <Fade height={120} />
  </View>
);

/** Lies along its parent's lower edge, and leads into the page's colour. */
export function Fade({ height }: { height: number }) {
  const { backgroundColor } = useTheme();
  return (
    <LinearGradient
      colors={[hexWithOpacity(backgroundColor, 0), backgroundColor]}
      style={[styles.fade, { height }]}
    />
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1 },
  words: { flexGrow: 1, gap: 12, paddingTop: 12, paddingHorizontal: 24, paddingBottom: 8 },
  eyebrow: {
    fontFamily: fonts.bold,
    fontSize: ResponsiveSize(16),
    lineHeight: ResponsiveSize(16),
    letterSpacing: 1.2,
  },
  title: {
    fontFamily: fonts.extrabold,
    fontSize: ResponsiveSize(30),
    lineHeight: ResponsiveSize(36),
  },
  back: { top: 24, left: 20 },
  // A height that isn't whole would leave a line of the picture below the fade.
  fade: { position: 'absolute', left: 0, right: 0, bottom: -1 },
});
