/*
 * Draws three shield badges as vector pictures, all built on one Shield that paints a rim, a face
 * and a white emblem. The caller of Shield hands it a set of colours and, as children, an emblem
 * path centred on 0,0. Colours come from fixed pairs, apart from the wordmark, which follows the
 * theme. In all three, the caller's props are spread last on the Svg, so they override the default
 * size.
 */
import { type ReactNode, useId } from 'react';
import Svg, { Defs, G, LinearGradient, Path, Stop, type SvgProps } from 'react-native-svg';
import { starBadge } from '@/ui/icons';
import { useTheme } from '@/ui/theme';
import { dollarSign } from './pieces/dollarSign';
import { passWordmark } from './pieces/wordmarks';

/**
 * A vertical gradient as a pair, in which order matters: the first colour lands at the top edge.
 */
type Fade = [top: string, bottom: string];
type Metal = { rim: Fade; face: Fade };

const gold: Metal = { rim: ['#FFF6A5', '#E7B836'], face: ['#FBEE65', '#E0A500'] };
const charcoal: Metal = { rim: ['#4A484A', '#363537'], face: ['#383838', '#29212D'] };
const oldGold: Metal = { rim: ['#fdf5a3', '#e8bc3c'], face: ['#f1e252', '#cf9c2a'] };
/**
 * Both face colours are equal, so the same gradient code gives a flat face.
 */
const green: Metal = { rim: ['#29EFC2', '#1A9A7D'], face: ['#03C095', '#03C095'] };

/** The membership's badge: gold, or grey for somebody who isn't a member. */
export const PassShield = ({ subscribed = true, ...root }: SvgProps & { subscribed?: boolean }) => (
  <Svg width={40.659} height={50} viewBox="0 0 40.659 50" {...root}>
    <Shield {...(subscribed ? gold : charcoal)}>
      <Path d={starBadge} transform="scale(1.5) translate(-8.5 -8.5)" />
    </Shield>
  </Svg>
);

/** The badge over the membership's name. */
export function BrandedPassShield(root: SvgProps) {
  // Used for the wordmark alone, so the badge keeps its gold in either theme.
  const { fontColor } = useTheme();
  // Scaled by 2.2, the 40.66 wide shield measures about 89.5, and starting at 154.4 it ends near
  // 243.9, centred in 398.23.
  return (
    <Svg width={166.884} height={94} viewBox="0 0 398.23 191.16" {...root}>
      <G transform="translate(154.4 0) scale(2.2)">
        <Shield {...oldGold}>
          <Path d={scallopedSeal} />
        </Shield>
      </G>
      <Path d={passWordmark} fill={fontColor} />
    </Svg>
  );
}

/**
 * The scale stretches the 40.66 by 50 shield to about 42.1 by 52, filling the viewBox.
 */
export const SavingsShield = (root: SvgProps) => (
  <Svg width={42.138} height={52} viewBox="0 0 42.138 52" {...root}>
    <G transform="scale(1.036 1.04)">
      <Shield {...green}>
        <Path d={coin + dollarSign} transform="scale(.75) translate(-106 -67.2)" />
      </Shield>
    </G>
  </Svg>
);

/**
 * The star is a second outline inside the seal, cut out as a hole by the evenodd rule set in
 * Shield.
 */
const scallopedSeal =
  'M-3.9 -9.4A4.3 4.3 0 0 1 3.9 -9.4A4.3 4.3 0 0 1 9.4 -3.9A4.3 4.3 0 0 1 9.4 3.9A4.3 4.3 0 0 1 3.9 9.4A4.3 4.3 0 0 1 -3.9 9.4A4.3 4.3 0 0 1 -9.4 3.9A4.3 4.3 0 0 1 -9.4 -3.9A4.3 4.3 0 0 1 -3.9 -9.4ZM0.0 -6.8L1.8 -2.5L6.5 -2.1L2.9 1.0L4.0 5.5L0.0 3.1L-4.0 5.5L-2.9 1.0L-6.5 -2.1L-1.8 -2.5Z';

/**
 * Its middle is 106, 67.2, which the translate in SavingsShield moves to 0,0 before the scale
 * takes its radius from 16 to 12.
 */
const coin = 'M90 67.2a16 16 0 1 0 32 0 16 16 0 1 0-32 0z';

/** Its children are the emblem, drawn from its own middle. */
function Shield({ rim, face, children }: Metal & { children: ReactNode }) {
  // In a browser all drawings share their ids.
  const id = useId();
  // The face lies 3.2 inside the rim and is painted over it, which leaves the rim as a border.
  return (
    <>
      <Defs>
        {downward(`${id}rim`, rim)}
        {downward(`${id}face`, face)}
      </Defs>
      <Path
        d="M9 0H31.66A9 9 0 0 1 40.66 9V32.5A8 8 0 0 1 37.3 39L23.2 49.1A5 5 0 0 1 17.46 49.1L3.36 39A8 8 0 0 1 0 32.5V9A9 9 0 0 1 9 0Z"
        fill={`url(#${id}rim)`}
      />
      <Path
        d="M9.2 3.2H31.46A6 6 0 0 1 37.46 9.2V32.3A5 5 0 0 1 35.36 36.4L21.6 46.2A2.2 2.2 0 0 1 19.06 46.2L5.3 36.4A5 5 0 0 1 3.2 32.3V9.2A6 6 0 0 1 9.2 3.2Z"
        fill={`url(#${id}face)`}
      />
      <G transform="translate(20.33 22)" fill="#FFF" fillRule="evenodd">
        {children}
      </G>
    </>
  );
}

/**
 * The coordinates are fractions of the painted shape's own box, so 0 to 1 spans its full height.
 */
const downward = (id: string, [top, bottom]: Fade) => (
  <LinearGradient id={id} x1={0} y1={0} x2={0} y2={1}>
    <Stop offset={0} stopColor={top} />
    <Stop offset={1} stopColor={bottom} />
  </LinearGradient>
);
