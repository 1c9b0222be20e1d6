import type { ReactNode, Ref } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { useKeyboardHeight } from '@/platform/display/keyboard';
import { BackButton } from '@/ui/buttons/BackButton';
import { spacing, useTheme } from '@/ui/theme';

type AuthScreenProps = {
  onBack: () => void;
  /** At the right end of the line with the back button. */
  corner?: ReactNode;
  children?: ReactNode;
  /** Scrolls to the fields. */
  scrollRef?: Ref<ScrollView>;
};

/** The frame of each step after the phone number. The keyboard never covers its end. */
export function AuthScreen({ onBack, corner, children, scrollRef }: AuthScreenProps) {
  const { tileColor, insets } = useTheme();
  const keyboardHeight = useKeyboardHeight();
  const aboveKeyboard = useAnimatedStyle(() => ({ paddingBottom: -keyboardHeight.get() }));
  return (
    <Animated.View style={[styles.screen, { backgroundColor: tileColor }, aboveKeyboard]}>
      <ScrollView
        ref={scrollRef}
        keyboardShouldPersistTaps="handled"
        alwaysBounceVertical={false}
        contentContainerStyle={[
          styles.content,
          { paddingTop: insets.top + spacing.screenPadding, paddingBottom: insets.bottom || 24 },
        ]}
      >
        <View style={styles.head}>
          <BackButton onPress={onBack} />
          {corner}
        </View>
        {children}
      </ScrollView>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { flexGrow: 1, paddingHorizontal: spacing.screenPadding },
  head: { flexDirection: 'row', justifyContent: 'space-between', marginBottom: 24 },
});
