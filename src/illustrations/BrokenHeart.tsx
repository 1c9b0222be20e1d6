/*
 * Draws a heart as two halves that share a zigzag edge and a bottom point at 78,106; turning them
 * 5 degrees apart about that point opens the crack towards the top.
 */
import Svg, { G, Path, type SvgProps } from 'react-native-svg';
import { Sparkle } from './pieces/sparkles';

const GREY = '#8C888F';

/**
 * The caller's fill also colours the stroke that rounds the corners, while the sparkles stay grey.
 */
export const BrokenHeartIllustration = ({ fill = '#F3B900', ...root }: SvgProps) => (
  <Svg width={156} height={118} viewBox="0 0 156 118" {...root}>
    <G fill={fill} stroke={fill} strokeWidth={3} strokeLinejoin="round">
      <Path
        d="M76 30C66 10 33 14 31 42C30 68 56 88 78 106L73 86L84 70L68 52Z"
        transform="translate(-2 0) rotate(-5 78 106)"
      />
      <Path
        d="M76 30C88 10 123 14 125 42C126 68 100 88 78 106L73 86L84 70L68 52Z"
        transform="translate(3 0) rotate(5 78 106)"
      />
    </G>
    <G opacity={0.465}>
      <Sparkle x={12} y={24} size={20} fill={GREY} />
      <Sparkle x={28} y={8} fill={GREY} />
      <Sparkle x={136} y={92} size={24} fill={GREY} />
    </G>
  </Svg>
);
