import { useId } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, {
  Defs,
  G,
  Image,
  LinearGradient,
  Path,
  Rect,
  Stop,
  type SvgProps,
  Text,
} from 'react-native-svg';
import frameDark from '@/assets/images/onboarding/phone-frame-dark.png';
import frameLight from '@/assets/images/onboarding/phone-frame-light.png';
import { device } from '@/platform/system/device';
import { fonts, useTheme } from '@/ui/theme';

/** Phones with coarser screens are the smaller ones. */
export function getSizeBasedOnRatio(width: number, height: number) {
  const scale = device.pixelRatio > 2 ? 1 : 0.8;
  return { width: scale * width, height: scale * height };
}

const card = { x: 83.3839, y: 102.056, width: 250, height: 225, rx: 13.4364 };

/** A phone that tells what a payment has earned. */
export function CreditBack({ creditBack, ...drawing }: SvgProps & { creditBack: number }) {
  const { type, backgroundColor, borderColor, fontColor } = useTheme();
  const fade = type === 'dark' ? '#28212D' : '#F9FAFE';
  const id = useId();
  return (
    <View aria-hidden style={styles.frame}>
      <Svg width="100%" height="100%" viewBox="0 0 414 378" fill="none" {...drawing}>
        <Defs>
          <LinearGradient id={`${id}seal`} x1={0} y1={1} x2={1} y2={0}>
            <Stop offset={0} stopColor="#F3B900" />
            <Stop offset={1} stopColor="#FCDD7C" />
          </LinearGradient>
          <LinearGradient
            id={`${id}fade`}
            x1={0}
            y1={327}
            x2={0}
            y2={378}
            gradientUnits="userSpaceOnUse"
          >
            <Stop offset={0} stopColor={fade} stopOpacity={0} />
            <Stop offset={1} stopColor={fade} />
          </LinearGradient>
        </Defs>
        <Image href={type === 'dark' ? frameDark : frameLight} width={414} height={378} />
        <Rect id="content" {...card} fill={backgroundColor} />
        <Rect id="content-border" {...card} stroke={borderColor} strokeWidth={0.767792} />
        <G transform="translate(208 167)">
          <Path d={SEAL} fill={`url(#${id}seal)`} />
          <Path d={SEAL} fill={`url(#${id}seal)`} transform="rotate(180) scale(.76)" />
          <Path d={STAR} fill="#28212D" stroke="#28212D" strokeWidth={3} strokeLinejoin="round" />
          <Path d={SPECKS} fill="#DEDDDD" fillRule="evenodd" />
        </G>
        <Text
          x={208}
          y={260}
          textAnchor="middle"
          fontFamily={fonts.bold}
          fontSize={35}
          fill={fontColor}
        >
          {`${creditBack}% back`}
        </Text>
        <Text
          x={208}
          y={300}
          textAnchor="middle"
          fontFamily={fonts.bold}
          fontSize={16}
          fill="#03C095"
        >
          Savora Cash Back earned
        </Text>
        <Rect width={414} height={380} fill={`url(#${id}fade)`} />
      </Svg>
    </View>
  );
}

const SEAL =
  'M-4-42Q0-46 4-42L14-32H27Q32-32 32-27V-14L42-4Q46 0 42 4L32 14V27Q32 32 27 32H14L4 42Q0 46-4 42L-14 32H-27Q-32 32-32 27V14L-42 4Q-46 0-42-4L-32-14V-27Q-32-32-27-32H-14Z';
const STAR = 'M0-16 4.7-6 15.5-4.7 7.6 2.9 9.6 13.6 0 8.3-9.6 13.6-7.6 2.9-15.5-4.7-4.7-6Z';
const SPECKS =
  'M-66-32q1 7 8 8-7 1-8 8-1-7-8-8 7-1 8-8M68 8q1 7 8 8-7 1-8 8-1-7-8-8 7-1 8-8M56-38l4 4-4 4-4-4M-58 22l4 4-4 4-4-4M84-16l3 3-3 3-3-3M-86 4l3 3-3 3-3-3';

const styles = StyleSheet.create({
  // On a short screen the drawing gives way to the words.
  frame: { ...getSizeBasedOnRatio(350, 350), maxWidth: '100%', flexShrink: 1 },
});
