import Svg, { Circle, G, Path, Rect, Text } from 'react-native-svg';
import { colors } from '@/core/colors';
import { fonts, useTheme } from '@/ui/theme';

/** First order on the phone, then pick up the bag. */
export function OrderAheadDiagram() {
  const isLight = useTheme().type === 'light';
  return (
    <Svg width={202} height={235} viewBox="0 0 202 235">
      <Path
        d="M6 128C-2 82 20 34 66 24C112 14 176 30 193 80C208 126 200 190 158 214C110 240 16 196 6 128Z"
        fill={isLight ? '#FBF0DA' : '#151017'}
      />
      <Phone body={isLight ? '#332340' : '#5B4A62'} />
      <G
        fill="none"
        stroke={colors.yellow}
        strokeWidth={3}
        strokeLinecap="round"
        strokeLinejoin="round"
      >
        <Path d="M120 62C146 62 160 80 160 108" strokeDasharray={[1, 7]} />
        <Path d="M153 108L160 116L167 108" />
      </G>
      <Bag />
      <Step x={18} y={18} digit={one} />
      <Step x={186} y={156} digit={two} />
    </Svg>
  );
}

const Phone = ({ body }: { body: string }) => (
  <>
    <Rect x={16} y={12} width={94} height={176} rx={15} fill={body} />
    <Rect x={21} y={17} width={84} height={166} rx={10.5} fill={colors.white} />
    <Rect x={49} y={21} width={28} height={6} rx={3} fill={body} />
    <Circle cx={49} cy={68} r={10} fill="#2FB67C" />
    <Circle cx={77} cy={68} r={10} fill="#2FB67C" />
    <Circle cx={63} cy={62} r={12} fill="#6FD39B" />
    <Circle cx={54} cy={69} r={4.5} fill={colors.red} />
    <Circle cx={72} cy={68} r={4} fill={colors.yellow} />
    <Path d="M35 72H91C91 85 83 93 75 96V99H51V96C43 93 35 85 35 72Z" fill="#8C7B97" />
    <Rect x={33} y={111} width={60} height={7} rx={3.5} fill="#D8D3DB" />
    <Rect x={43} y={124} width={40} height={6} rx={3} fill="#E6E1E8" />
    <Rect x={29} y={146} width={68} height={26} rx={13} fill={colors.yellow} />
    <Text
      x={63}
      y={164}
      fill={colors.midnight}
      fontFamily={fonts.bold}
      fontSize={15}
      textAnchor="middle"
    >
      Order
    </Text>
  </>
);

const Bag = () => (
  <>
    <Path d="M136 156V143A13 13 0 0 1 162 143V156" fill="none" stroke="#A8763E" strokeWidth={4} />
    <Path d="M174 152H184L191 222Q191 226 187 226H174Z" fill="#C4924F" />
    <Path d="M120 152H176L180 226H119Q115 226 115 222Z" fill="#E2B676" />
    <Circle cx={148} cy={191} r={17} fill={colors.white} />
    <Path d="M139 199C137 187 146 181 158 181C158 194 152 202 139 199Z" fill="#2FB67C" />
    <Path d="M138 201L151 188" stroke="#1E8A5C" strokeWidth={1.5} strokeLinecap="round" />
  </>
);

const one = 'M-3-3L1-5.5V5.5';
const two = 'M-3.5-2.5C-3.5-6.5 3.5-6.5 3.5-2.3C3.5.5-1 2.5-3.5 5.3H3.8';

const Step = ({ x, y, digit }: { x: number; y: number; digit: string }) => (
  <G transform={`translate(${x} ${y})`} strokeLinecap="round" strokeLinejoin="round">
    <Circle r={13} fill={colors.yellow} />
    <Path d={digit} fill="none" stroke={colors.midnight} strokeWidth={2.2} />
  </G>
);
