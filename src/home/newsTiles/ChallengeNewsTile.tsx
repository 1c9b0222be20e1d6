import Animated, { Easing, useAnimatedProps, withTiming } from 'react-native-reanimated';
import Svg, { Circle, G, Path } from 'react-native-svg';
import { colors } from '@/core/colors';
import { percent } from '@/core/money';
import type { Reward } from '@/funds/offers/reward';
import { starBadge } from '@/ui/icons/marks';
import { useTheme } from '@/ui/theme';
import { logoBox, NewsTile } from '../news/NewsTile';
import { expiryLine } from './offerTexts';

export const ChallengeNewsTile = ({ challenge }: { challenge: Reward }) => (
  <NewsTile
    title="COMPLETE YOUR CHALLENGE"
    description={challenge.tileText || challenge.headline}
    secondarySubtext={expiryLine(challenge.endDate ?? '')}
    renderTexturedBackground={false}
    logo={<ChallengeProgress progress={percent(challenge.progressAmount)} />}
  />
);

const AnimatedCircle = Animated.createAnimatedComponent(Circle);

const ring = { cx: 35, cy: 35, r: 30, strokeWidth: 10 };
const CIRCUMFERENCE = 2 * Math.PI * ring.r;

/** A ring that fills clockwise from its top. `progress` is in percent. */
export function ChallengeProgress({ progress }: { progress: number }) {
  const isDark = useTheme().type === 'dark';
  const gap = (CIRCUMFERENCE * Math.max(0, 100 - progress)) / 100;
  const arc = useAnimatedProps(() => ({
    strokeDashoffset: withTiming(gap, { duration: 300, easing: Easing.linear }),
  }));
  return (
    <Svg {...logoBox} viewBox="0 0 70 70">
      <Circle {...ring} stroke={isDark ? '#201923' : '#E9E8E9'} fill={colors.black} />
      <G transform="rotate(-90 35 35)">
        <AnimatedCircle
          {...ring}
          fill="none"
          stroke={colors.yellow}
          strokeDasharray={CIRCUMFERENCE}
          animatedProps={arc}
        />
      </G>
      {/* The star is a hole in the badge, through which this disc shows. */}
      <Circle cx={35} cy={35} r={8} fill={isDark ? colors.black : colors.white} />
      <Path d={starBadge} fill={colors.yellow} transform="translate(23.5 23.5) scale(1.353)" />
    </Svg>
  );
}
