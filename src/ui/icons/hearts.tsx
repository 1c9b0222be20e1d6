/*
 * Draws favorite and broken hearts. FavoriteIcon picks its colors from the theme on rendering,
 * while the other two wrap icons built once at module load and add a faint default opacity that
 * callers can replace.
 */
import { Path } from 'react-native-svg';
import { useTheme } from '../theme';
import { type IconProps, icon, Surface } from './drawing';

const heart =
  'M11.1 18.7C6 15.4 1.5 11.6 1.5 6.7 1.5 3.5 4 1 7.1 1c2 0 3.8 1 4.9 2.6C13.1 2 14.9 1 16.9 1 20 1 22.5 3.5 22.5 6.7c0 4.9-4.5 8.7-9.6 12a1.7 1.7 0 0 1-1.8 0z';

/** An outline, which is filled while the restaurant is a favorite. */
export function FavoriteIcon({ active, ...props }: IconProps & { active?: boolean }) {
  // Defaults apply only to undefined props, so an explicit stroke or fill wins over active.
  const { accentColor } = useTheme();
  const {
    width = 24,
    height = 20,
    stroke = active ? accentColor : '#fff',
    fill = active ? accentColor : 'transparent',
    strokeWidth = 2,
    ...root
  } = props;
  return (
    <Surface viewBox="0 0 24 20" {...root} width={width} height={height}>
      <Path d={heart} strokeLinejoin="round" {...{ stroke, fill, strokeWidth }} />
    </Surface>
  );
}

const FAINT = 0.453;

/**
 * Two closed pieces with a crack between their zigzag edges: at its widest the left one ends at x
 * = 11.3 and the right one starts at 13.3.
 */
const BrokenHeart = icon({
  size: [22, 18],
  fill: '#000',
  solid:
    'M10.2 1.7 8.2 5.9l3.1 3-2.2 3.6 1.2 5.2C5.2 14.5.6 10.8.6 5.8.6 2.6 3.1.2 6.2.2c1.5 0 3 .5 4 1.5zM11.9 1.6C12.9.7 14.3.2 15.8.2c3.1 0 5.6 2.4 5.6 5.6 0 5-4.5 8.6-9.6 11.9l-1.1-4.9 2.6-4.2-3.3-3.1z',
});
export const BrokenHeartIcon = (props: IconProps) => <BrokenHeart opacity={FAINT} {...props} />;

/**
 * The path runs to x = 28, so grid has to stay that wide. The inner heart is wound the other way
 * and hollows the shape to a rim.
 */
const HeavyHeart = icon({
  size: [24, 24],
  grid: [28, 24],
  fill: '#F3B900',
  solid:
    'M14 2.9C15.5 1.1 17.6 0 20.1 0 24.5 0 28 3.5 28 8c0 6.6-6.1 11.6-12.6 15.6a2.7 2.7 0 0 1-2.8 0C6.1 19.6 0 14.6 0 8 0 3.5 3.5 0 7.9 0c2.5 0 4.6 1.1 6.1 2.9zM12.5 6.7C11.5 4.7 9.9 3.4 7.9 3.4 5.4 3.4 3.4 5.4 3.4 8c0 4.6 4.5 8.7 10.6 12.5C20.1 16.7 24.6 12.6 24.6 8c0-2.6-2-4.6-4.5-4.6-2 0-3.6 1.3-4.6 3.3a1.7 1.7 0 0 1-3 0z',
});
export const FavoriteOutlinedIcon = (props: IconProps) => <HeavyHeart opacity={FAINT} {...props} />;
