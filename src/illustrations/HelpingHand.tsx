import Svg, { Path, Rect } from 'react-native-svg';
import { colors } from '@/core/colors';
import { skin } from './pieces/PhoneInHand';

/** An open hand that holds out a card. */
export const HelpingHand = () => (
  <Svg width={120} height={96} viewBox="0 0 120 96">
    <Rect x={44} y={6} width={60} height={38} rx={6} fill={colors.yellow} />
    <Path d="M44 18h60M52 34h16" stroke={colors.muddyBlue} strokeWidth={5} />
    <Path
      d="M20 62c12-10 22-10 34-5h20c7 0 8 8 3 11l27-12c8-3 12 5 6 10L76 86c-4 2-9 3-14 2L20 82Z"
      fill={skin.plain}
    />
    <Path d="M54 69h21" stroke={skin.shaded} strokeWidth={3} strokeLinecap="round" />
    <Rect x={6} y={56} width={17} height={33} rx={4} fill={colors.borderBlue} />
  </Svg>
);
