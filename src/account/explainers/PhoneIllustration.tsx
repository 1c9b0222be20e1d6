import Svg, { Circle, Path, Rect, type SvgProps } from 'react-native-svg';
import { useTheme } from '@/ui/theme';

const grey = '#E4E4E4';

/** The upper part of a phone that shows a confirmation. */
export function PhoneIllustration(root: SvgProps) {
  const body = useTheme().type === 'light' ? 'black' : '#E2E2E2';
  return (
    <Svg width={253} height={232} viewBox="0 0 253 237" {...root}>
      <Path
        d="M24 237V36A36 36 0 0 1 60 0H193A36 36 0 0 1 229 36V237ZM21 62H24V80H21ZM21 94H24V124H21ZM21 132H24V162H21ZM229 100H232V148H229Z"
        fill={body}
      />
      <Path
        // A little longer than the body, whose lower edge would else show as a line.
        d="M33 239V37A28 28 0 0 1 61 9H78Q82 9 82 13A13 13 0 0 0 95 26H158A13 13 0 0 0 171 13Q171 9 175 9H192A28 28 0 0 1 220 37V239Z"
        fill="white"
      />
      <Circle cx={126.5} cy={106} r={44} fill={grey} />
      <Path
        d="M107 107L121 121L147 93"
        fill="none"
        stroke="white"
        strokeWidth={9}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
      <Rect x={61.5} y={174} width={130} height={13} rx={6.5} fill={grey} />
      <Rect x={83.5} y={198} width={86} height={13} rx={6.5} fill={grey} />
    </Svg>
  );
}
