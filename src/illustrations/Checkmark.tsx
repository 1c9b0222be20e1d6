import Svg, { Circle, G, Path, Rect, type SvgProps } from 'react-native-svg';
import { useTheme } from '@/ui/theme';

/** A tick on a disc: `fill` colours the disc, `stroke` the tick. Children stand in for the tick. */
export default function CheckmarkIcon({ fill, stroke, children, ...root }: SvgProps) {
  const { type, fontColor, accentColor, tileColor } = useTheme();
  const disc = fill ?? (type === 'dark' ? fontColor : accentColor);
  return (
    <Svg width={22} height={22} viewBox="0 0 25 25" {...root}>
      <Circle cx={12.5} cy={12.5} r={12.5} fill={disc} />
      <G
        fill="none"
        stroke={stroke ?? tileColor}
        strokeWidth={3}
        strokeLinecap="round"
        strokeLinejoin="round"
      >
        {children ?? <Path d={tick} />}
      </G>
    </Svg>
  );
}

export const tick = 'M7.7 12.8L11.2 16.2L17.3 10';

/** A disc in `fill`, whose tick is a hole with `stroke` behind it. */
export const CirceCheckIcon = ({ fill, stroke, ...root }: SvgProps) => (
  <Svg width={57} height={55} viewBox="0 0 57 55" {...root}>
    <Rect x={14.3} y={14} width={28.4} height={27} fill={stroke} />
    <Path
      d="M1.5 27.5a27 27 0 1 0 54 0 27 27 0 1 0-54 0zM20.2 25.8a3 3 0 0 0-4.2 4.2l7.2 7.2a3 3 0 0 0 4.2 0L41 23.2a3 3 0 0 0-4.3-4.2L25.3 30.9z"
      fill={fill}
      fillRule="evenodd"
    />
  </Svg>
);

export const LineCheckmarkIcon = ({ fill = '#000', ...root }: SvgProps) => (
  <Svg width={26} height={26} viewBox="0 0 26 26" {...root}>
    <G fill="none">
      <Circle cx={13} cy={13} r={12.5} stroke={fill} />
      <Path
        d="M8.7 12.5a1 1 0 0 0-1.4 1.4l3.5 3.5a1 1 0 0 0 1.4 0l6.5-7a1 1 0 0 0-1.4-1.4l-5.8 6.3z"
        fill={fill}
      />
    </G>
  </Svg>
);
