/*
 * Draws a storefront in fixed blues with a map pin standing before it. The pin is painted twice
 * from the same point: the darker copy is skewed, which leaves the point in place and shifts the
 * top about 5 units right, so it reads as thickness.
 */
import { memo } from 'react';
import { Ellipse, Path, type SvgProps } from 'react-native-svg';
import { Storefront, type StorefrontColors } from './pieces/Storefront';

/**
 * Shared by the front of the pin and the left sparkle.
 */
const coral = '#FF6B62';

const blues: StorefrontColors = {
  blob: '#8FA6F5',
  shadow: '#28295B',
  leaf: '#4A63C8',
  stem: '#35479E',
  plinth: '#2D3A8C',
  step: '#7F9AF2',
  wall: '#4169E1',
  shade: '#3454BE',
  frame: '#28357F',
  door: '#1D1E42',
  knob: '#FF9A3C',
  glass: '#9DB6FA',
  glint: '#D3DFFF',
  awning: '#2F4BB5',
  valance: '#28357F',
  leftSparkle: coral,
  rightSparkle: '#5B83F5',
};

/** A restaurant that takes its orders elsewhere. */
export const OrderIllustration = memo(
  ({ width = 203, height = 162, style }: Pick<SvgProps, 'width' | 'height' | 'style'>) => (
    <Storefront {...{ width, height, style }} colors={blues}>
      <Ellipse cx={146} cy={152} rx={10} ry={2} fill={blues.door} />
      <Path d={pin} transform="translate(145 152) skewX(-5)" fill="#C93F45" fillRule="evenodd" />
      <Path d={pin} transform="translate(145 152)" fill={coral} fillRule="evenodd" />
    </Storefront>
  ),
);

/** Drawn from its point. */
const pin =
  'M0 0C-8-14-21-25-21-40A21 21 0 0 1 21-40C21-25 8-14 0 0ZM-9-40A9 9 0 1 0 9-40A9 9 0 1 0-9-40Z';
