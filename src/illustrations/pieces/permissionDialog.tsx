/*
 * Draws a tilted dark card on a disc, with room for the caller's contents, and supplies a text
 * label for them. Inside the card 0, 0 is its centre, so usable positions run from -97.5 to 97.5
 * across and from -54 to 54 down. Contents inherit a fill of none and must set their own.
 */
import type { ReactNode } from 'react';
import Svg, { Circle, G, Rect, type SvgProps, Text } from 'react-native-svg';
import { fonts, useTheme } from '@/ui/theme';
import { Sparkle } from './sparkles';

/**
 * Neither this nor the next colour follows the theme, and nor does the card's fill. Only the disc
 * does.
 */
export const lit = '#0A84FF';
export const unlit = '#4C3C53';

/** A system's dialog on a disc. Its contents are drawn from the middle of its card. */
export function PermissionDialog({ children, ...svg }: SvgProps & { children: ReactNode }) {
  const { type } = useTheme();
  return (
    <Svg width={202.058689} height={155.000115} viewBox="0 0 202.058689 155.000115" {...svg}>
      <G fill="none" fillRule="evenodd">
        <Circle cx={101} cy={79.5} r={75.5} fill={type === 'dark' ? '#1B151E' : '#EEEEEE'} />
        <G transform="translate(101 79.5) rotate(-4)">
          <Rect x={-97.5} y={-54} width={195} height={108} rx={16} fill="#382C3D" />
          {children}
        </G>
        <Sparkle x={24} y={14} />
        <Sparkle x={168} y={9} />
        <Sparkle x={182} y={138} turn={55} />
      </G>
    </Svg>
  );
}

/**
 * The x is the middle of the word, through the text anchor, and the y is its baseline.
 */
export const AllowLabel = (middle: { x: number; y: number }) => (
  <Text {...middle} fill="#FFFFFF" fontFamily={fonts.bold} fontSize={16} textAnchor="middle">
    Allow
  </Text>
);
