import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { config } from '@/core/config';
import { percent } from '@/core/money';
import { useCashRates } from '@/domain/wallet/creditBack';
import { Target } from '@/store/target';
import { useModal } from '@/ui/modals/useModal';
import { Touchable } from '@/ui/Touchable';
import { fonts, spacing, useTheme } from '@/ui/theme';
import { ResponsiveSize } from '@/ui/theme/responsive';
import { Heading, SubText } from '@/ui/typography';
import { isBoosted } from '../boostedRate';
import { type Designations, getDesignationColor, getDesignationTitle } from './designation';
import { Rating } from './Rating';
import { ShimmerText } from './ShimmerText';
import { WreathLeft, WreathRight } from './wreaths';

type ReviewProps = { rating?: number; reviewCount?: number };

type DesignationProps = Designations & {
  checksPaidCount?: number;
  /** The name of the app. */
  brandName: string;
};

type GroupSummaryProps = ReviewProps & DesignationProps & { maxCreditBackRate: number };

/** A location at a glance: how it is rated, what it is known for, and what paying there earns. */
export function GroupSummary(props: GroupSummaryProps) {
  const { tileColor, borderColor } = useTheme();
  const isVyn = Target.current === 'vyn';
  const incentiveLabel = `${Math.round(percent(props.maxCreditBackRate))}% back`;
  return (
    <View style={[styles.tile, { backgroundColor: tileColor, borderColor }]}>
      {!isVyn && <ReviewSection {...props} />}
      <DesignationSection {...props} />
      {!isVyn && <IncentiveSection incentiveLabel={incentiveLabel} />}
    </View>
  );
}

export const ReviewSection = ({ rating = 0, reviewCount = 0 }: ReviewProps) =>
  rating > 3.5 ? (
    <View style={styles.section}>
      <Heading>{rating.toFixed(1)}</Heading>
      <Rating rating={rating} />
    </View>
  ) : (
    <View style={styles.section}>
      <Heading accessibilityLabel={`${reviewCount} reviews`}>{reviewCount}</Heading>
      <SubText color="secondaryTextColor">Reviews</SubText>
    </View>
  );

const CHECKS_WORTH_TELLING = 50;

export function DesignationSection({ checksPaidCount = 0, brandName, ...marks }: DesignationProps) {
  const theme = useTheme();
  const title = getDesignationTitle(marks);
  if (!title) return <View style={[styles.section, styles.vacant]} />;
  const fill = getDesignationColor(marks, theme);
  return (
    <Animated.View entering={FadeIn} style={styles.designation}>
      <WreathLeft fill={fill} />
      <View style={styles.honour}>
        <ShimmerText shimmer={isBoosted(marks.currentCreditBackRate)} style={styles.title}>
          {title}
        </ShimmerText>
        {checksPaidCount >= CHECKS_WORTH_TELLING && (
          <SubText center color="secondaryTextColor" style={styles.checks}>
            {`${checksPaidCount}+ checks paid\nwith ${brandName}`}
          </SubText>
        )}
      </View>
      <WreathRight fill={fill} />
    </Animated.View>
  );
}

export function IncentiveSection({ incentiveLabel }: { incentiveLabel: string }) {
  const { variableRateSupported } = useCashRates();
  const { openModal } = useModal();
  const openTerms = () =>
    openModal('ExternalBrowser', {
      title: 'Terms and Conditions',
      url: `${config.WEBSITE}/terms#Savora-Cash-Back`,
    });
  return (
    <Touchable
      accessibilityRole="button"
      accessibilityLabel={`${incentiveLabel} when you pay`}
      onPress={openTerms}
      style={[styles.section, styles.incentive]}
    >
      {variableRateSupported && <SubText color="secondaryTextColor">Up to</SubText>}
      <Heading>{incentiveLabel}*</Heading>
      <SubText color="secondaryTextColor">with credit card</SubText>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  tile: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 76,
    marginHorizontal: spacing.screenPadding,
    paddingHorizontal: 2,
    borderWidth: 1,
    borderRadius: 8,
  },
  section: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 4 },
  vacant: { height: 40 },
  designation: { flexDirection: 'row', alignItems: 'center' },
  honour: { alignItems: 'center', gap: 3, paddingHorizontal: 2 },
  title: { fontFamily: fonts.bold, fontSize: ResponsiveSize(13), lineHeight: ResponsiveSize(16) },
  checks: { fontSize: ResponsiveSize(10.5), lineHeight: ResponsiveSize(12) },
  incentive: { alignSelf: 'stretch', gap: 2, borderRadius: 8, outlineOffset: -2 },
});
