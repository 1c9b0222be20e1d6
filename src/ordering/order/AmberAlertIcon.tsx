import { Path } from 'react-native-svg';
import { colors } from '@/core/colors';
import { drawing, Shapes } from '@/ui/icons/drawing';

const strokes = 'M22 26h20M6 42h28M14 58h10M101 26h20M109 42h28M119 58h10';
const triangle =
  'M63.7 8.5a9 9 0 0 1 15.6 0l32.3 56A9 9 0 0 1 103.8 78H39.2a9 9 0 0 1-7.8-13.5zM75.5 29a4 4 0 0 0-8 0v20a4 4 0 0 0 8 0zM66.5 63a5 5 0 1 0 10 0 5 5 0 0 0-10 0z';

/** Stands above a question whose "yes" loses something of the order. */
export const AmberAlertIcon = drawing({ size: [143, 82], fill: colors.yellow }, (fill) => (
  <>
    <Path d={strokes} stroke="#C9C8D0" strokeOpacity={0.5} strokeWidth={4} strokeLinecap="round" />
    <Shapes solid={triangle} color={fill} />
  </>
));
