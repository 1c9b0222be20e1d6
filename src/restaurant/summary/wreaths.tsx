import type { ColorValue } from 'react-native';
import { G, Path } from 'react-native-svg';
import { drawing } from '@/ui/icons/drawing';

const leaf = 'M0 0C-2.4-2-2.4-5.6 0-8.4 2.4-5.6 2.4-2 0 0z';

/** Where each leaf grows from the stem, and how far it is turned. */
const leaves = [
  [12.4, 35.6, -92],
  [9.2, 30.8, -68],
  [7.4, 25, -52],
  [7, 19, -36],
  [8, 13.4, -18],
  [10, 9, 26],
  [8.8, 29.6, 26],
  [7.2, 23.4, 40],
  [7.3, 17.2, 54],
];

const Branch = ({ fill, transform }: { fill?: ColorValue; transform?: string }) => (
  <G transform={transform}>
    <Path d="M15.5 38.6C6.5 31.5 4.4 19 10 9" stroke={fill} strokeLinecap="round" />
    {leaves.map(([x, y, turn]) => (
      <Path key={y} d={leaf} fill={fill} transform={`translate(${x} ${y}) rotate(${turn})`} />
    ))}
  </G>
);

export const WreathLeft = drawing({ size: [17, 40] }, (fill) => <Branch fill={fill} />);

export const WreathRight = drawing({ size: [17, 40] }, (fill) => (
  <Branch fill={fill} transform="translate(17 0) scale(-1 1)" />
));
