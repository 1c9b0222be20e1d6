/*
 * Draws a looping picture of a card swinging toward a payment terminal while three green arcs
 * light up between them. A single shared clock running from 0 to 1 is the source of all motion:
 * the card's position and each arc's opacity are worked out from it, so they stay in step. Still
 * and moving parts sit in stacked layers with the same viewBox, so one set of drawing coordinates
 * fits them all.
 */
import { type ComponentProps, type ReactNode, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  interpolate,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import Svg, { Circle, Ellipse, G, Path, Rect } from 'react-native-svg';
import { colors } from '@/core/colors';
import { Sparkle } from './pieces/sparkles';

const WIDTH = 262;
const HEIGHT = 200;
/**
 * One swing of the card, there and back, in milliseconds.
 */
const ROUND = 2400;

/** A card is held to a terminal, over and over. It never shows an outcome. Made for a white ground. */
export function PaymentAnimation({ width }: { width: number }) {
  // Transforms on a view count in layout points, not viewBox units, so the card's shift must be
  // scaled by hand. At a width of 131 the scale is 0.5, and the full shift of -16 becomes -8.
  const scale = width / WIDTH;
  const clock = useSharedValue(0);
  useEffect(() => {
    // The -1 repeats without end, and each round jumps from 1 back to 0. The jump is not seen
    // because the card and the arcs look the same at both ends of the clock.
    clock.set(withRepeat(withTiming(1, { duration: ROUND, easing: Easing.linear }), -1));
    return () => cancelAnimation(clock);
  }, [clock]);

  const tapping = useAnimatedStyle(() => {
    // The cosine gives 0 at clock 0, 0.5 at 0.25, 1 at 0.5 and 0 again at 1, so the card slows
    // down at both ends of its swing.
    const nearness = (1 - Math.cos(2 * Math.PI * clock.get())) / 2;
    return {
      transform: [
        { translateX: -16 * scale * nearness },
        { translateY: 5 * scale * nearness },
        { rotate: `${-6 * nearness}deg` },
      ],
    };
  });

  return (
    <View aria-hidden style={{ width, height: HEIGHT * scale }}>
      <Layer>
        <Circle cx={131} cy={100} r={92} fill="#FFF5D6" />
        <Sparkle x={26} y={46} size={16} />
        <Sparkle x={238} y={150} size={14} />
        <Sparkle x={18} y={142} size={9} />
        <Terminal />
      </Layer>
      {waves.map((wave, index) => (
        <Wave key={wave} path={wave} clock={clock} litAt={0.25 + 0.1 * index} />
      ))}
      <Layer style={tapping}>
        <Card />
      </Layer>
    </View>
  );
}

type LayerProps = { style?: ComponentProps<typeof Animated.View>['style']; children: ReactNode };

/** What moves is a view of its own, which the device shifts without drawing it again. */
const Layer = ({ style, children }: LayerProps) => (
  <Animated.View style={[StyleSheet.absoluteFill, style]}>
    <Svg width="100%" height="100%" viewBox={`0 0 ${WIDTH} ${HEIGHT}`}>
      {children}
    </Svg>
  </Animated.View>
);

/**
 * Rows lie 17 apart, so the coloured row at 163 follows on from the last one here at 146.
 */
const keys = [112, 129, 146].flatMap((y) => [68, 92, 116].map((x) => ({ x, y })));

const Terminal = () => (
  <>
    <Ellipse cx={101} cy={189} rx={52} ry={5} fill="#E8DDB8" />
    <Path d="M75 50V14l6.5 4 6.5-4 6.5 4 6.5-4 6.5 4 6.5-4 6.5 4 6.5-4V50Z" fill={colors.white} />
    <Path d="M83 27h36M83 35h22" stroke="#DEDDDD" strokeWidth={3} strokeLinecap="round" />
    <Rect x={56} y={43} width={90} height={145} rx={16} fill={colors.midnightLighter} />
    <Rect x={67} y={56} width={68} height={45} rx={7} fill={colors.white} />
    {keys.map((key) => (
      <Rect key={`${key.x}-${key.y}`} {...key} width={18} height={11} rx={4} fill="#6B6070" />
    ))}
    <Rect x={68} y={163} width={18} height={11} rx={4} fill={colors.red} />
    <Rect x={92} y={163} width={18} height={11} rx={4} fill={colors.yellow} />
    <Rect x={116} y={163} width={18} height={11} rx={4} fill={colors.green} />
  </>
);

/**
 * Drawn around its own middle, so that the rotation turns it in place before it is moved to 198,
 * 84.
 */
const Card = () => (
  <G transform="translate(198 84) rotate(-10)">
    <Rect x={-48} y={-28} width={100} height={64} rx={10} fill={colors.black} opacity={0.08} />
    <Rect x={-50} y={-32} width={100} height={64} rx={10} fill={colors.yellow} />
    <Rect x={-38} y={-17} width={20} height={15} rx={3.5} fill="#FFF5D6" />
    <Circle cx={27} cy={-15} r={7} fill={colors.white} opacity={0.9} />
    <Circle cx={36} cy={-15} r={7} fill={colors.white} opacity={0.55} />
    <Path
      d="M-36 18h12m8 0h12m8 0h12m8 0h12"
      stroke={colors.white}
      strokeWidth={4}
      strokeLinecap="round"
    />
  </G>
);

/**
 * Ordered from the card toward the terminal: the index sets the delay, so they light at 0.25, 0.35
 * and 0.45. Each path is also a React key and must differ from the others.
 */
const waves = ['M111 73q-4 5.5 0 11', 'M103 69q-7 9.5 0 19', 'M95 65q-10 13.5 0 27'];

type WaveProps = { path: string; clock: SharedValue<number>; litAt: number };

function Wave({ path, clock, litAt }: WaveProps) {
  // The last arc, with litAt 0.45, is bright from 0.55 to 0.75 and dim again by 0.9. The input
  // range has to rise, so litAt must stay below 0.65.
  const glowing = useAnimatedStyle(() => ({
    opacity: interpolate(clock.get(), [litAt, litAt + 0.1, 0.75, 0.9], [0.2, 1, 1, 0.2], 'clamp'),
  }));
  return (
    <Layer style={glowing}>
      <Path d={path} fill="none" stroke={colors.green} strokeWidth={3.5} strokeLinecap="round" />
    </Layer>
  );
}
