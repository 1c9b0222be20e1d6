import { Circle, Path } from 'react-native-svg';
import { colors } from '@/core/colors';
import { drawing, type IconProps } from '@/ui/icons/drawing';
import { starBadge } from '@/ui/icons/marks';
import { useTheme } from '@/ui/theme';

const star = 'M35 18.5l4.9 10.8 11.8 1.3-8.8 8 2.4 11.6L35 44.3l-10.3 5.9 2.4-11.6-8.8-8 11.8-1.3z';

const Star = drawing({ size: [70, 70] }, (fill) => (
  <>
    <Circle cx={35} cy={35} r={35} fill={fill} opacity={0.25} />
    <Circle cx={35} cy={35} r={28} fill={fill} />
    <Path
      d={star}
      fill={colors.white}
      stroke={colors.white}
      strokeWidth={2}
      strokeLinejoin="round"
    />
  </>
));

export const StarInCircle = (props: IconProps) => <Star fill={useTheme().accentColor} {...props} />;

export const SubscriptionBadge = drawing({ size: [70, 70], fill: colors.yellow }, (fill) => (
  <>
    <Path d="M22 40 14 65l10-3 6 8 6-24zM48 40l8 25-10-3-6 8-6-24z" fill={colors.red} />
    <Circle cx={35} cy={27} r={18} fill={colors.white} />
    <Path d={starBadge} fill={fill} transform="translate(8 0) scale(3.176)" />
  </>
));

export const LocationIconInHand = drawing({ size: [70, 70] }, () => (
  <>
    <Path
      d="M38 0c9 0 16 7 16 15.5C54 25 45 31 38 42c-7-11-16-17-16-26.5C22 7 29 0 38 0z"
      fill={colors.red}
    />
    <Path
      d="M38 0c9 0 16 7 16 15.5C54 25 45 31 38 42c5-12 10-19 10-27 0-7-4-13-10-15z"
      fill="#C93F45"
    />
    <Circle cx={38} cy={15.5} r={6} fill={colors.white} />
    <Path d="m42 56 18-10" stroke="#D99C74" strokeWidth={7} strokeLinecap="round" />
    <Path
      d="M11 52c6-5 12-6 18-4l12 2.5c4 1 4 6 0 6.5h5l17-8c5-2 8 3 4 6L47 66c-3 1.5-6 2-9 1l-17-3-7 3z"
      fill="#E9B18B"
    />
    <Path d="M41 57H31" stroke="#D99C74" strokeWidth={1.6} strokeLinecap="round" />
    <Path d="m1 52 10-3 6 18-10 3z" fill="#5B4A62" />
  </>
));

/** Two friends, and a heart between them. */
export const ReferralIllustration = drawing({ size: [70, 70] }, () => (
  <>
    <Path d="M31 66a19 19 0 0 1 38 0 2 2 0 0 1-2 2H33a2 2 0 0 1-2-2z" fill={colors.yellow} />
    <Circle cx={50} cy={35} r={10} fill="#B9784F" />
    <Path d="M40 35a10 10.5 0 1 1 20 0c-3-1-5-3-6-6-3 4-9 6-14 6z" fill="#5B4A62" />
    <Path d="M1 66a19 19 0 0 1 38 0 2 2 0 0 1-2 2H3a2 2 0 0 1-2-2z" fill={colors.green} />
    <Circle cx={20} cy={35} r={10} fill="#E9B18B" />
    <Path d="M30 35a10 10.5 0 1 0-20 0c3-1 5-3 6-6 3 4 9 6 14 6z" fill="#8A4B2D" />
    <Path d="M35 22c-7-5-11-8-11-13 0-6 8-9 11-3 3-6 11-3 11 3 0 5-4 8-11 13z" fill={colors.red} />
  </>
));
