/*
 * Draws one open envelope with a letter in it, either centred across a yellow disc or alone at a
 * smaller size.
 */
import Svg, { Circle, G, Path, Rect, type SvgProps } from 'react-native-svg';
import { colors } from '@/core/colors';

/** An open envelope on a disc. */
export const EmailIllustration = (props: SvgProps) => (
  <Svg width={201} height={201} viewBox="0 0 201 201" {...props}>
    <Circle cx={100.5} cy={100.5} r={100.5} fill={colors.yellow} />
    <G transform="translate(44 32)">
      <Envelope />
    </G>
  </Svg>
);

/**
 * At 90 wide the 113 by 128 envelope shrinks to about 102 high, which leaves some 13 empty above
 * and below.
 */
export const EmailSmallIllustration = (props: SvgProps) => (
  <Svg width={90} height={128} viewBox="0 0 113 128" {...props}>
    <Envelope />
  </Svg>
);

/**
 * The letter is painted between the back and the front flaps, so it seems to stick out of the
 * envelope.
 */
const Envelope = () => (
  <G stroke={colors.black} strokeWidth={1.2} strokeLinejoin="round">
    <Path d="M1 50 56.5 1 112 50v77H1z" fill="#C93F43" />
    <Rect x={17} y={22} width={79} height={90} rx={3} fill="#3F7BE8" />
    <Rect x={30} y={37} width={53} height={8} rx={4} fill={colors.yellow} />
    <Rect x={30} y={53} width={37} height={8} rx={4} fill={colors.yellow} />
    <Path d="M1 50l55.5 44L112 50v77H1z" fill={colors.red} />
    <Path d="M1 127l55.5-44L112 127z" fill="#F47070" />
  </G>
);
