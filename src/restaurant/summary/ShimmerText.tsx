import MaskedView from '@react-native-masked-view/masked-view';
import { useState } from 'react';
import { Platform, type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import Animated, { useReducedMotion } from 'react-native-reanimated';
import { Sweep } from '@/ui/feedback/Sweep';
import { useTheme } from '@/ui/theme';
import { BaseText } from '@/ui/typography';
import { useEndlessMotion } from '@/ui/useEndlessMotion';

type Look = {
  children: string;
  style?: StyleProp<TextStyle>;
  color: string;
  shimmerColor: string;
  duration: number;
};

type ShimmerTextProps = Partial<Look> & { children: string; shimmer?: boolean };

/** A light runs through the letters on iOS. Elsewhere masks are slow or missing: the colour pulses. */
export function ShimmerText({ shimmer = true, ...given }: ShimmerTextProps) {
  const { fontColor } = useTheme();
  const look = { color: fontColor, shimmerColor: '#ffd241', duration: 2500, ...given };
  if (useReducedMotion() || !shimmer) return <Plain {...look} />;
  return Platform.OS === 'ios' ? <Swept {...look} /> : <Pulsing {...look} />;
}

const Plain = ({ children, color, style }: Look) => (
  <BaseText color={color} style={style}>
    {children}
  </BaseText>
);

const Pulsing = ({ children, color, shimmerColor, duration, style }: Look) => (
  <Animated.Text
    allowFontScaling={false}
    style={[
      style,
      useEndlessMotion(),
      {
        color,
        animationName: { from: { color }, to: { color: shimmerColor } },
        animationDuration: duration / 2,
        animationDirection: 'alternate',
        animationTimingFunction: 'ease-in-out',
      },
    ]}
  >
    {children}
  </Animated.Text>
);

function Swept(look: Look) {
  const { color, shimmerColor, duration } = look;
  const [width, setWidth] = useState(0);
  return (
    <MaskedView
      maskElement={<Plain {...look} />}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
    >
      {/* The mask has no size of its own: the same text gives it one, and is what is read aloud. */}
      <Plain {...look} />
      <View style={[StyleSheet.absoluteFill, { backgroundColor: color }]} />
      <Sweep
        across={width}
        band={40}
        color={shimmerColor}
        duration={duration}
        pause={0}
        easing="linear"
      />
    </MaskedView>
  );
}
