import { useEffect, useState } from 'react';
import { Platform, Pressable, ScrollView, StyleSheet } from 'react-native';
import { fadeNextLayout } from '@/platform/display/layoutFade';
import {
  KeyboardAvoidButton,
  MAX_KEYBOARD_AVOID_BUTTON_HEIGHT,
} from '@/ui/buttons/KeyboardAvoidButton';
import { useConfetti } from '@/ui/feedback/confetti';
import { Image } from '@/ui/Image';
import { SafeAreaView } from '@/ui/layout/safeArea';
import type { ModalProps } from '@/ui/modals';
import { useModalTitle } from '@/ui/modals/modalTitle';
import { darkTheme, SCREEN_HEIGHT, SCREEN_WIDTH, spacing } from '@/ui/theme';
import { ThemeProvider } from '@/ui/theme/themeProvider';
import { SectionTitle } from '@/ui/typography';
import { useBackPressAround } from '@/ui/useBackPress';
import { ExpensingExplanation } from './ExpensingExplanation';

declare module '@/ui/modals' {
  interface ModalParams {
    ExpensingOverlay: object;
  }
}

const TITLE = 'NEW PAYMENT FEATURE';
const CONFETTI_DELAY = 500;

/** Presents paying a business meal by card. */
export function ExpensingOverlay({ onClose }: ModalProps<'ExpensingOverlay'>) {
  const { showConfetti } = useConfetti();
  useModalTitle(TITLE);
  useBackPressAround(() => {
    onClose();
    return true;
  });
  useEffect(() => {
    const timer = setTimeout(() => showConfetti(), CONFETTI_DELAY);
    return () => clearTimeout(timer);
  }, [showConfetti]);

  return (
    <ThemeProvider theme="dark">
      <SafeAreaView color={darkTheme.tileColor} showSeperator={false} style={styles.screen}>
        <ScrollView contentContainerStyle={styles.content}>
          <SectionTitle center color="accentColor" accessibilityRole="header" mv={30}>
            {TITLE}
          </SectionTitle>
          <OptionsPicture />
          <ExpensingExplanation />
        </ScrollView>
        <KeyboardAvoidButton visible label="Sounds Great!" onPress={() => onClose()} />
      </SafeAreaView>
    </ThemeProvider>
  );
}

/** The two options of the review page, side by side: a tap on one shows what it does. */
function OptionsPicture() {
  const [isExpensing, setExpensing] = useState(true);
  return (
    <Pressable
      aria-hidden
      tabIndex={-1}
      onPress={({ nativeEvent }) => {
        fadeNextLayout(300);
        setExpensing(nativeEvent.pageX > SCREEN_WIDTH / 2);
      }}
    >
      <Image
        source={
          isExpensing
            ? require('@/assets/images/expensing/expensing.png')
            : require('@/assets/images/expensing/savings.png')
        }
        contentFit="contain"
        style={styles.picture}
      />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  screen: { ...StyleSheet.absoluteFill, paddingTop: Platform.OS === 'android' ? 20 : 0 },
  content: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingBottom: MAX_KEYBOARD_AVOID_BUTTON_HEIGHT + spacing.screenPadding,
  },
  picture: { width: 0.75 * SCREEN_WIDTH, height: 0.28 * SCREEN_HEIGHT, marginBottom: 30 },
});
