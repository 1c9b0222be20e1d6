import { Path } from 'react-native-svg';
import { colors } from '@/core/colors';
import { drawing } from '@/ui/icons/drawing';

/** Lies behind a header's picture, and shows where there is none. */
export const BlobHeader = drawing({ size: [430, 318], fill: colors.midnightLighter }, (fill) => (
  <>
    <Path d="M0 0h430v250c-52 62-128 74-214 52S62 318 0 268z" fill={fill} />
    <Path
      d="M0 96c58-34 104 8 148 58s118 30 166-22 86-66 116-50V0H0z"
      fill={colors.white}
      opacity={0.08}
    />
  </>
));
