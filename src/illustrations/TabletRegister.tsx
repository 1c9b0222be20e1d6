/*
 * Draws a tablet whose screen offers three percent tiles, the middle one highlighted, above a
 * green bar with a tick. A caller's width and height only scale the scene, because the viewBox is
 * set after the caller's props and cannot be replaced. The tiles start 47 apart and are 42 wide,
 * so the last ends at 218, flush with the green bar. The picture depends on its props alone, and
 * memo skips it while they are shallowly equal.
 */
import { memo } from 'react';
import Svg, { Circle, Ellipse, G, Path, Rect, type SvgProps } from 'react-native-svg';
import { colors } from '@/core/colors';
import { Sparkle } from './pieces/sparkles';

/**
 * Shared by the stroked shapes. Without the fill of none, SVG would paint their insides black.
 */
const pen = { fill: 'none', strokeLinecap: 'round', strokeLinejoin: 'round' } as const;

/** A register's tablet on its stand, asking for the tip. Drawn for a white ground. */
export const TabletRegister = memo(({ width = 300, height = 200, ...svg }: SvgProps) => (
  <Svg {...svg} width={width} height={height} viewBox="0 0 300 200">
    <Circle cx={150} cy={98} r={94} fill="#FEF4D2" />
    <Ellipse cx={150} cy={186} rx={74} ry={7} fill="#E6E2DA" />
    <Path d="M136 140h28l7 36h-42z" fill={colors.mediumDarkGrey} />
    <Rect x={104} y={173} width={92} height={12} rx={6} fill={colors.midnightLighter} />
    <Rect x={62} y={30} width={176} height={118} rx={13} fill={colors.midnight} />
    <Rect x={70} y={38} width={160} height={102} rx={7} fill={colors.white} />
    <Path d="M122 55h56" stroke={colors.midnight} strokeWidth={7} {...pen} />
    {[82, 129, 176].map((x, place) => (
      <G key={x} transform={`translate(${x} 70)`}>
        <Rect width={42} height={34} rx={6} fill={place === 1 ? colors.yellow : colors.lightGrey} />
        <G stroke={place === 1 ? colors.midnight : colors.lighterGrey} strokeWidth={2} {...pen}>
          <Path d="M15 24l12-14" />
          <Circle cx={16} cy={12} r={2.6} />
          <Circle cx={26} cy={22} r={2.6} />
        </G>
      </G>
    ))}
    <Rect x={82} y={112} width={136} height={18} rx={6} fill={colors.green} />
    <Path d="M144 121l4 4 8-8" stroke={colors.white} strokeWidth={2.5} {...pen} />
    <Sparkle x={38} y={62} size={16} />
    <Sparkle x={264} y={128} size={14} />
    <Sparkle x={252} y={26} />
  </Svg>
));
