import { Path } from 'react-native-svg';

type SparkleProps = { x: number; y: number; size?: number; turn?: number; fill?: string };

/** A star of four points, 12 units wide unless its `size` says otherwise. */
export const Sparkle = ({ x, y, size = 12, turn = 0, fill = '#DEDDDD' }: SparkleProps) => (
  <Path
    d="M0 -6Q0.9 -0.9 6 0Q0.9 0.9 0 6Q-0.9 0.9 -6 0Q-0.9 -0.9 0 -6Z"
    fill={fill}
    transform={`translate(${x} ${y}) rotate(${turn}) scale(${size / 12})`}
  />
);
