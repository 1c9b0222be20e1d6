import { Path, Rect, Text } from 'react-native-svg';
import { colors } from '@/core/colors';
import { drawing } from '@/ui/icons/drawing';
import { starBadge } from '@/ui/icons/marks';
import { fonts } from '@/ui/theme';
import { bonusChallenge, bonusReward, challengeAvailable } from './badgeLettering';

// The badges look the same in every theme and edition.

export const BonusRewardBadge = drawing({ size: [137, 26] }, () => (
  <>
    <Rect width={136} height={26} rx={13} fill="#000" />
    <Seal x={15} y={13} />
    <Path d={bonusReward} transform="translate(28 17.25)" fill="#FFF" />
  </>
));

export const BonusChallengeTileBadge = drawing({ size: [150, 31] }, () => (
  <>
    <Banner width={150} />
    <Path d={bonusChallenge} transform="translate(14 18)" fill="#212121" />
  </>
));

export const BonusRewardTileBadge = drawing({ size: [124, 31] }, () => (
  <>
    <Banner width={124} />
    <Path d={bonusReward} transform="translate(13 18)" fill="#FFF" />
  </>
));

export const AvailableRewardsBadge = drawing({ size: [157, 45] }, () => (
  <>
    <SealedBox width={148} />
    <Text x={31} y={20.5} fill="#FFF" fontFamily={fonts.medium} fontSize={13}>
      Reward Available
    </Text>
  </>
));

export const AvailableChallengeBadge = drawing({ size: [171, 37] }, () => (
  <>
    <SealedBox width={170} />
    <Path d={challengeAvailable} transform="translate(31.5 21)" fill="#FFF" />
  </>
));

/** By its middle. */
const Seal = ({ x, y }: { x: number; y: number }) => (
  <Path
    d={starBadge}
    transform={`translate(${x - 7.5} ${y - 7.5}) scale(0.882)`}
    fill={colors.yellow}
  />
);

const SealedBox = ({ width }: { width: number }) => (
  <>
    <Rect width={width} height={32} rx={6} fill="#000" fillOpacity={0.502} />
    <Seal x={16} y={16} />
  </>
);

const Banner = ({ width }: { width: number }) => (
  <Path
    d={`M0 .9H${width}V28.8a2 2 0 0 1-2.1 2L${width / 2} 26.1 2.1 30.8A2 2 0 0 1 0 28.8z`}
    fill={colors.yellow}
  />
);
