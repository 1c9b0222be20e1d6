/*
 * Draws a plus and a minus on a disc that can be recoloured or left out, and a larger plus without
 * one.
 */
import type { ColorValue } from 'react-native';
import { Circle } from 'react-native-svg';
import { type IconProps, icon, Shapes, Surface } from './drawing';

type SignProps = IconProps & { backgroundColor?: ColorValue; hideBackground?: boolean };

/**
 * The caller's `fill` is taken out to colour the sign, and the surface itself gets none.
 */
const signOnDisc =
  (lines: string) =>
  ({ backgroundColor = 'white', hideBackground, fill = 'black', ...root }: SignProps) => (
    <Surface width={33} height={33} viewBox="0 0 33 33" {...root} fill="none">
      {!hideBackground && <Circle cx={16.5} cy={16.5} r={16.5} fill={backgroundColor} />}
      <Shapes lines={lines} weight={2.4} color={fill} />
    </Surface>
  );

export const MinusIcon = signOnDisc('M10 16.5h13');
export const PlusIcon = signOnDisc('M10 16.5h13M16.5 10v13');

export const PlusLargeIcon = icon({
  size: [18, 18],
  fill: 'white',
  lines: 'M1.5 9h15M9 1.5v15',
  weight: 3,
});
