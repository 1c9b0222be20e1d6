import {
  type LayoutRectangle,
  Pressable,
  StyleSheet,
  Modal as SystemModal,
  View,
} from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { Button } from '@/ui/buttons/Button';
import { SCREEN_HEIGHT, SCREEN_WIDTH, useTheme } from '@/ui/theme';
import { ResponsiveSize } from '@/ui/theme/responsive';
import { BaseText, Heading } from '@/ui/typography';

type RatingFilterCoachmarkProps = {
  /** In the window's coordinates. */
  chipRect: LayoutRectangle;
  title: string;
  body?: string;
  onDismiss: () => void;
};

const INSET = 16;
const ARROW = { width: 16, height: 10 };

/** Dims the screen around a chip, and says what the chip is for. */
export function RatingFilterCoachmark({
  chipRect,
  title,
  body,
  onDismiss,
}: RatingFilterCoachmarkProps) {
  const { type, white, midnightLighter } = useTheme();
  const cardColor = type === 'light' ? white : midnightLighter;
  const { x, y, width, height } = chipRect;
  return (
    <SystemModal
      transparent
      statusBarTranslucent
      animationType="fade"
      aria-label={title}
      onRequestClose={onDismiss}
    >
      <View style={styles.spotlight}>
        <Svg width={SCREEN_WIDTH} height={SCREEN_HEIGHT}>
          <Path d={buildSpotlightPath(chipRect, 16)} fill={DIMMING} fillRule="evenodd" />
        </Svg>
        <View style={styles.behindBars} />
      </View>
      <View style={[styles.callout, { top: y + height + 6 }]}>
        <Svg {...ARROW} style={{ marginLeft: x + width / 2 - INSET - ARROW.width / 2 }}>
          <Path d="M0 10 8 0l8 10z" fill={cardColor} />
        </Svg>
        <View style={[styles.card, { backgroundColor: cardColor }]}>
          <View style={styles.texts}>
            <Heading style={styles.title}>{title}</Heading>
            {body ? <BaseText style={styles.body}>{body}</BaseText> : null}
          </View>
          <Button
            rounded
            label="Got it!"
            onPress={onDismiss}
            style={styles.button}
            textStyle={styles.buttonText}
          />
        </View>
      </View>
      <Pressable accessible={false} tabIndex={-1} onPress={onDismiss} style={styles.outside} />
    </SystemModal>
  );
}

/** The screen, and in it the rectangle with round corners: a hole, when filled by the even-odd rule. */
export function buildSpotlightPath({ x, y, width, height }: LayoutRectangle, r: number): string {
  const [right, bottom] = [x + width, y + height];
  const arc = `A ${r} ${r} 0 0 1`;
  return [
    `M 0 0 H ${SCREEN_WIDTH} V ${SCREEN_HEIGHT} H 0 Z`,
    `M ${x + r} ${y}`,
    `L ${right - r} ${y} ${arc} ${right} ${y + r}`,
    `L ${right} ${bottom - r} ${arc} ${right - r} ${bottom}`,
    `L ${x + r} ${bottom} ${arc} ${x} ${bottom - r}`,
    `L ${x} ${y + r} ${arc} ${x + r} ${y} Z`,
  ].join(' ');
}

const DIMMING = 'rgba(0,0,0,0.55)';

const styles = StyleSheet.create({
  spotlight: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  // The window of Android is higher than the screen that it leaves to the app.
  behindBars: { flex: 1, backgroundColor: DIMMING },
  // It comes last, so that the keyboard starts at the button, and lies below the card all the same.
  outside: StyleSheet.absoluteFill,
  callout: { position: 'absolute', zIndex: 1, left: INSET, width: SCREEN_WIDTH - 2 * INSET },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 16,
    borderRadius: 16,
    boxShadow: '0 6px 16px rgba(0, 0, 0, 0.2)',
  },
  texts: { flex: 1, gap: 4 },
  title: { fontSize: ResponsiveSize(16), lineHeight: ResponsiveSize(22) },
  body: { fontSize: ResponsiveSize(14), lineHeight: ResponsiveSize(20) },
  button: { minWidth: 80, height: 38, minHeight: 38, paddingHorizontal: 12 },
  buttonText: { fontSize: 14 },
});
