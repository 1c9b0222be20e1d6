import { memo, useId } from 'react';
import Svg, {
  Circle,
  ClipPath,
  Defs,
  G,
  LinearGradient,
  Path,
  Rect,
  Stop,
  type SvgProps,
  Text,
} from 'react-native-svg';
import { fonts, useTheme } from '@/ui/theme';

const SIZE = 207;
const disc = { cx: SIZE / 2, cy: SIZE / 2, r: SIZE / 2 };

/** The partner's own page on a phone, with its button to pay. */
export const FerncliffBadge = memo(({ width = SIZE, height = SIZE, ...svg }: SvgProps) => {
  const { type } = useTheme();
  const id = useId().replaceAll(/\W/g, '');
  return (
    <Svg {...svg} width={width} height={height} viewBox={`0 0 ${SIZE} ${SIZE}`} aria-hidden>
      <Defs>
        <ClipPath id={`${id}disc`}>
          <Circle {...disc} />
        </ClipPath>
        <LinearGradient id={`${id}edge`} x1={0} y1={0} x2={1} y2={1}>
          <Stop offset={0} stopColor="#C9C9CE" />
          <Stop offset={1} stopColor="#5C5C63" />
        </LinearGradient>
      </Defs>
      <Circle {...disc} fill={type === 'dark' ? '#161018' : '#F1F1F1'} />
      <G clipPath={`url(#${id}disc)`}>
        <Rect x={44} y={32} width={119} height={190} rx={16} fill="#FCFCFD" />
        <Rect x={85.5} y={46} width={36} height={36} rx={8} fill="#24543F" />
        <Path d={fern} stroke="#CFE8C9" {...pen} />
        <Path d={bars} stroke="#E3E3E6" {...pen} strokeWidth={7} />
      </G>
      <Rect x={29} y={106} width={149} height={36} rx={11} fill="#1B1B1F" />
      <Rect
        {...{ x: 29, y: 106, width: 149, height: 36, rx: 11 }}
        fill="none"
        stroke={`url(#${id}edge)`}
        strokeWidth={2}
      />
      <Path d={card} stroke="#FFF" {...pen} />
      <Text x={90} y={129} fill="#FFF" fontFamily={fonts.bold} fontSize={15}>
        {'Ferncliff'}
      </Text>
    </Svg>
  );
});

const pen = {
  fill: 'none',
  strokeWidth: 1.8,
  strokeLinecap: 'round',
  strokeLinejoin: 'round',
} as const;

const fern = 'M103.5 76V52M95.5 66l8 6 8-6M97 60.5l6.5 5 6.5-5M99 55.5l4.5 3.5 4.5-3.5';
const bars = 'M80 94h47M62 160h83M62 175h58M62 190h70';
const card =
  'M67 118h13a2 2 0 0 1 2 2v8a2 2 0 0 1-2 2H67a2 2 0 0 1-2-2v-8a2 2 0 0 1 2-2zM65 122h17';
