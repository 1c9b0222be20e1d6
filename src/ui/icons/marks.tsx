/*
 * Draws status marks, warnings, stars and hearts. Plain ones are built once at module load by
 * icon, from path data and a default fill, while TickIcon and StarWithStarsIcon choose their parts
 * or colors on rendering. The seal and heart outlines are string constants used by more than one
 * icon, so an edit to either changes each of its users. Marks cut out of a solid shape are extra
 * outlines in the same path, wound against the shape round them.
 */
import { memo } from 'react';
import type { ColorValue } from 'react-native';
import { Circle, G, Path } from 'react-native-svg';
import { colors } from '@/core/colors';
import { useTheme } from '@/ui/theme';
import { type IconProps, icon, placed, Shapes, Surface } from './drawing';

/**
 * The leading m counts as absolute, but the pair after it is relative: 2 2 and then 10 10 ends at
 * (12, 12). After the capital M, 2 12 is a plain position.
 */
export const CrossIcon = icon({ size: [14, 14], fill: '#FFF', lines: 'm2 2 10 10M12 2 2 12' });

type TickIconProps = IconProps & {
  /** The ring round the disc. */
  outerRingFill?: ColorValue;
  /**
   * Affects the tick only; the "dot" variant ignores it.
   */
  showTick?: boolean;
  /**
   * Covers the ring as well as the disc; the tick or dot is drawn either way.
   */
  includeBackground?: boolean;
  /** "dot" draws a dot in place of the tick. */
  variant?: string;
};

/**
 * Stays square when one side is given: height 40 alone makes the width 40, width 30 alone makes
 * the height 30, and neither gives 26 by 26. The disc of radius 12 is painted over one of radius
 * 15, so outerRingFill shows as a band 3 units wide. A hidden tick is still drawn, in a
 * transparent color.
 */
export function TickIcon({
  height,
  width = height ?? 26,
  fill = colors.borderBlue,
  stroke = '#FFF',
  outerRingFill = 'transparent',
  showTick = true,
  includeBackground = true,
  variant,
  ...root
}: TickIconProps) {
  return (
    <Surface viewBox="0 0 32 32" {...root} width={width} height={height ?? width}>
      {includeBackground && <Circle cx={16} cy={16} r={15} fill={outerRingFill} />}
      {includeBackground && <Circle cx={16} cy={16} r={12} fill={fill} />}
      {variant === 'dot' ? (
        <Circle cx={16} cy={16} r={6} fill="#fff" />
      ) : (
        <Shapes
          lines="m10.7 16.3 3.6 3.6 7-7.6"
          weight={2.5}
          color={showTick ? stroke : 'transparent'}
        />
      )}
    </Surface>
  );
}

export const TickOutline = icon({ size: [11, 9], fill: '#FFF', lines: 'M1 4.8 4.1 8 10 1' });

export const TinyTickIcon = icon({
  size: [12, 12],
  fill: '#FFF',
  lines: 'm1.75 6.5 2.9 2.9 5.6-6.2',
  weight: 1.75,
});

/**
 * In both radio icons disabled is taken out before the other props are passed on and becomes an
 * opacity of 0.4. An opacity from the caller comes later in the spread and wins.
 */
type RadioProps = IconProps & { disabled?: boolean };

const Checked = icon({
  size: [24, 24],
  fill: colors.yellow,
  lines: 'M2 12a10 10 0 1 1 20 0 10 10 0 0 1 -20 0z',
  solid: 'M6.5 12a5.5 5.5 0 1 1 11 0 5.5 5.5 0 0 1 -11 0z',
});
export const CheckedCircleIcon = ({ disabled, ...props }: RadioProps) => (
  <Checked opacity={disabled ? 0.4 : 1} {...props} />
);

/**
 * Uses the same ring as Checked, radius 10 round (12, 12), so the outline stays put when the state
 * changes.
 */
const Empty = icon({
  size: [24, 24],
  fill: colors.subtleGrey,
  lines: 'M2 12a10 10 0 1 1 20 0 10 10 0 0 1 -20 0z',
});
export const EmptyCircleIcon = ({ disabled, ...props }: RadioProps) => (
  <Empty opacity={disabled ? 0.4 : 1} {...props} />
);

/**
 * The disc is wound clockwise, the dot and stem counterclockwise. Under the nonzero fill rule,
 * SVG's default, the count inside them is 1 - 1 = 0, so they stay unpainted. Reversing one of them
 * would fill it in.
 */
export const InfoIcon = icon({
  size: [16, 16],
  fill: '#FFF',
  solid:
    'M.5 8a7.5 7.5 0 1 1 15 0 7.5 7.5 0 0 1 -15 0zM6.9 4.6a1.1 1.1 0 1 0 2.2 0 1.1 1.1 0 0 0 -2.2 0zM8.9 7.7A.9 .9 0 0 0 7.1 7.7L7.1 11.6A.9 .9 0 0 0 8.9 11.6z',
});

/**
 * The dot of the letter is a stroke just 0.1 long, so it needs round line caps to show.
 */
export const OutlineInfoIcon = icon({
  size: [20, 20],
  fill: colors.subtleGrey,
  lines: 'M1 10a9 9 0 1 1 18 0 9 9 0 0 1-18 0zM10 9.4v4.8M10 6v.1',
  weight: 1.8,
});

export const InfoHelpIcon = icon({
  size: [20, 20],
  grid: [24, 24],
  fill: colors.yellow,
  lines:
    'M12 2.5c5.5 0 10 4 10 9s-4.5 9-10 9c-1.4 0-2.7-.2-3.9-.7L3.5 21.5l1-4.3A8.3 8.3 0 0 1 2 11.5c0-5 4.5-9 10-9zM9.2 9.3c.2-1.5 1.3-2.4 2.8-2.4 1.6 0 2.8 1 2.8 2.4 0 1.9-2.8 2-2.8 3.9M12 16.1v.1',
});

export const AlertIcon = icon({
  size: [24, 24],
  fill: '#FFF',
  solid:
    'M1.5 12a10.5 10.5 0 1 1 21 0 10.5 10.5 0 0 1 -21 0zM13.2 7A1.2 1.2 0 0 0 10.8 7L10.8 12.6A1.2 1.2 0 0 0 13.2 12.6zM10.5 16.7a1.5 1.5 0 1 0 3 0 1.5 1.5 0 0 0 -3 0z',
});

/** Eight-sided, like a stop sign. */
export const DangerIcon = icon({
  size: [24, 24],
  fill: colors.red,
  solid:
    'M15.53 1.47A2 2 0 0 1 16.95 2.05L21.95 7.05A2 2 0 0 1 22.53 8.47L22.53 15.53A2 2 0 0 1 21.95 16.95L16.95 21.95A2 2 0 0 1 15.53 22.53L8.47 22.53A2 2 0 0 1 7.05 21.95L2.05 16.95A2 2 0 0 1 1.47 15.53L1.47 8.47A2 2 0 0 1 2.05 7.05L7.05 2.05A2 2 0 0 1 8.47 1.47zM13.2 7A1.2 1.2 0 0 0 10.8 7L10.8 12.6A1.2 1.2 0 0 0 13.2 12.6zM10.5 16.7a1.5 1.5 0 1 0 3 0 1.5 1.5 0 0 0 -3 0z',
});

/**
 * The exclamation mark sits lower than in DangerIcon, where the triangle is wider: its bar starts
 * at 8.6 instead of 7.
 */
export const WarningIcon = icon({
  size: [24, 24],
  fill: colors.red,
  solid:
    'M9.74 3.33A2.6 2.6 0 0 1 14.26 3.33L22.67 18.01A2.6 2.6 0 0 1 20.41 21.9L3.59 21.9A2.6 2.6 0 0 1 1.33 18.01zM13.2 8.6A1.2 1.2 0 0 0 10.8 8.6L10.8 13.8A1.2 1.2 0 0 0 13.2 13.8zM10.5 17.7a1.5 1.5 0 1 0 3 0 1.5 1.5 0 0 0 -3 0z',
});

export const WarningTriangle = icon({
  size: [130, 100],
  fill: colors.red,
  solid:
    'M55.64 7.18A11 11 0 0 1 74.36 7.18L120.65 82.23A11 11 0 0 1 111.29 99L18.71 99A11 11 0 0 1 9.35 82.23zM70 37A5 5 0 0 0 60 37L60 62A5 5 0 0 0 70 62zM58.7 79a6.3 6.3 0 1 0 12.6 0 6.3 6.3 0 0 0 -12.6 0z',
});

/**
 * The path is written in 512 units to a side, so at the default 16 each point covers 32 of them.
 * Without the grid the outline would run far outside the icon.
 */
export const WarningTriangle2 = icon({
  size: [16, 16],
  grid: [512, 512],
  fill: colors.red,
  solid:
    'M209 59a54 54 0 0 1 94 0l201 340a54 54 0 0 1-47 81H55a54 54 0 0 1-47-81zM284 176a28 28 0 0 0-56 0v116a28 28 0 0 0 56 0zM222 388a34 34 0 1 0 68 0 34 34 0 0 0-68 0z',
});

/**
 * Symmetrical about x = 8, the middle of the icon's 16 units: the side points at 1.6 and 14.4
 * mirror each other.
 */
const star =
  'M7 1.44A1.1 1.1 0 0 1 9 1.44L10.29 4.28A.5 .5 0 0 0 10.69 4.57L13.78 4.92A1.1 1.1 0 0 1 14.4 6.82L12.11 8.93A.5 .5 0 0 0 11.96 9.39L12.58 12.44A1.1 1.1 0 0 1 10.96 13.62L8.25 12.09A.5 .5 0 0 0 7.75 12.09L5.04 13.62A1.1 1.1 0 0 1 3.42 12.44L4.04 9.39A.5 .5 0 0 0 3.89 8.93L1.6 6.82A1.1 1.1 0 0 1 2.22 4.92L5.31 4.57A.5 .5 0 0 0 5.71 4.28z';
export const StarIcon = icon({ size: [16, 14], fill: colors.yellow, reads: placed, solid: star });

/**
 * Wound clockwise. starBadge appends a star wound the other way, which makes that star a hole,
 * while StarWithStarsIcon draws the seal whole and paints a star over it.
 */
const seal =
  'M7.3 .58A1.8 1.8 0 0 1 9.7 .58L10.98 1.73A.9 .9 0 0 0 11.53 1.96L13.25 2.05A1.8 1.8 0 0 1 14.95 3.75L15.04 5.47A.9 .9 0 0 0 15.27 6.02L16.42 7.3A1.8 1.8 0 0 1 16.42 9.7L15.27 10.98A.9 .9 0 0 0 15.04 11.53L14.95 13.25A1.8 1.8 0 0 1 13.25 14.95L11.53 15.04A.9 .9 0 0 0 10.98 15.27L9.7 16.42A1.8 1.8 0 0 1 7.3 16.42L6.02 15.27A.9 .9 0 0 0 5.47 15.04L3.75 14.95A1.8 1.8 0 0 1 2.05 13.25L1.96 11.53A.9 .9 0 0 0 1.73 10.98L.58 9.7A1.8 1.8 0 0 1 .58 7.3L1.73 6.02A.9 .9 0 0 0 1.96 5.47L2.05 3.75A1.8 1.8 0 0 1 3.75 2.05L5.47 1.96A.9 .9 0 0 0 6.02 1.73z';
/** An eight-pointed seal with a star cut out of it, on a grid of 17. */
export const starBadge = `${seal}M7.2 6.78A.2 .2 0 0 1 7.03 6.9L4.96 7.12A.5 .5 0 0 0 4.68 7.99L6.23 9.38A.2 .2 0 0 1 6.29 9.57L5.85 11.61A.5 .5 0 0 0 6.59 12.15L8.4 11.11A.2 .2 0 0 1 8.6 11.11L10.41 12.15A.5 .5 0 0 0 11.15 11.61L10.71 9.57A.2 .2 0 0 1 10.77 9.38L12.32 7.99A.5 .5 0 0 0 12.04 7.12L9.97 6.9A.2 .2 0 0 1 9.8 6.78L8.96 4.88A.5 .5 0 0 0 8.04 4.88z`;
export const StarBadgeIcon = icon({ size: [17, 17], fill: '#F8B500', solid: starBadge });

/**
 * Each entry is x, y and radius. x is also the React key below, so no two entries may share it.
 */
const sparkles = [
  [22.5, 12, 1.46],
  [70.5, 8.5, 1.46],
  [88, 41, 1.46],
  [11, 34, 0.73],
  [24, 52, 0.73],
  [42, 8, 0.73],
  [57, 57, 0.73],
  [74, 27, 0.73],
  [76, 55, 0.73],
  [97, 15, 0.73],
  [113, 33, 0.73],
  [124, 52, 0.73],
  [141, 11, 0.73],
  [167, 38, 0.73],
  [206, 19, 0.73],
  [263, 44, 0.73],
];

/**
 * The scale applies before the move, so the 17-unit seal becomes 27.2 wide and spans x 32 to 59.2;
 * the sparkles all lie clear of it. The star on the seal is painted in a color chosen by theme.
 * Width and height default separately: passing width alone leaves the height at 106.
 */
export function StarWithStarsIcon({ width = 393, height = 106, ...root }: IconProps) {
  const theme = useTheme();
  return (
    <Surface viewBox="0 0 393 106" fill="none" {...root} width={width} height={height}>
      {sparkles.map(([x, y, r]) => (
        <Circle key={x} cx={x} cy={y} r={r} fill="#F3B900" opacity={0.5} />
      ))}
      <G transform="translate(32 20.1) scale(1.6)">
        <Path d={seal} fill="#F3B900" />
        <Path
          d="M8.04 4.88A.5 .5 0 0 1 8.96 4.88L9.8 6.78A.2 .2 0 0 0 9.97 6.9L12.04 7.12A.5 .5 0 0 1 12.32 7.99L10.77 9.38A.2 .2 0 0 0 10.71 9.57L11.15 11.61A.5 .5 0 0 1 10.41 12.15L8.6 11.11A.2 .2 0 0 0 8.4 11.11L6.59 12.15A.5 .5 0 0 1 5.85 11.61L6.29 9.57A.2 .2 0 0 0 6.23 9.38L4.68 7.99A.5 .5 0 0 1 4.96 7.12L7.03 6.9A.2 .2 0 0 0 7.2 6.78z"
          fill={theme.type === 'dark' ? '#29222C' : theme.white}
        />
      </G>
    </Surface>
  );
}

/**
 * The open curve under the heart bottoms out at y = 20.7. Half of its weight of 2.2 brings that to
 * 21.8, just inside the height of 22.
 */
export const HeartIcon = memo(
  icon({
    size: [24, 22],
    grid: 'fixed',
    reads: ['fill'],
    fill: 'white',
    solid:
      'M11.2 14.3C7.7 11.7 4.4 9.1 4.4 5.4 4.4 2.6 6.4.6 8.9.6c1.3 0 2.4.6 3.1 1.6.7-1 1.8-1.6 3.1-1.6 2.5 0 4.5 2 4.5 4.8 0 3.7-3.3 6.3-6.8 8.9a1.4 1.4 0 0 1-1.6 0z',
    lines: 'M1.8 10.2c1.7 4.2 5.7 7.4 10.2 10.5 4.5-3.1 8.5-6.3 10.2-10.5',
    weight: 2.2,
  }),
);

/**
 * Filled by two icons and stroked by the handshake, which appends its own lines after the closing
 * z.
 */
const heart =
  'M10.9 20.3C6 16.8 2 13 2 8.3 2 5.1 4.4 2.8 7.3 2.8c1.9 0 3.6 1 4.7 2.6 1.1-1.6 2.8-2.6 4.7-2.6 2.9 0 5.3 2.3 5.3 5.5 0 4.7-4 8.5-8.9 12a1.9 1.9 0 0 1-2.2 0z';

export const SimpleHeartIcon = icon({ size: [24, 24], fill: colors.yellow, solid: heart });

/**
 * The highlight at the upper left runs against the heart's direction, so it is a hole and shows
 * whatever lies behind the icon.
 */
export const LoveIcon = icon({
  size: [24, 24],
  fill: colors.red,
  solid: `${heart}M5.3 8.6a.9.9 0 0 0 1.8 0c0-1 .6-1.7 1.5-1.9a.9.9 0 0 0-.4-1.8C6.5 5.3 5.3 6.7 5.3 8.6z`,
});

export const HeartHandshakeIcon = icon({
  size: [20, 20],
  grid: [24, 24],
  fill: colors.yellow,
  lines: `${heart}M12 5.3 8.6 9a2 2 0 0 0 2.9 2.8l2.3-2.1 5 4.6M14.8 13.5l2 2M12.1 15.4l1.9 1.9`,
  weight: 1.8,
});

/**
 * Has the same ring as OutlineInfoIcon, radius 9 round (10, 10), so the two match when shown
 * together.
 */
export const QuestionMarkIcon = icon({
  size: [20, 20],
  fill: colors.subtleGrey,
  lines:
    'M1 10a9 9 0 1 1 18 0 9 9 0 0 1-18 0zM7.3 7.8a2.7 2.6 0 1 1 4 2.3c-.9.5-1.3.9-1.3 1.6M10 14.5v.1',
  weight: 1.7,
});
