/*
 * Draws one challenge as a card that is a single button, with badge, title, headline, logo,
 * progress and footnote. The brand and the group that the reward refers to come from the store,
 * and the pair feeds both the logo and the location count. The catalog check and the wording of
 * the footnote are left to the helpers in challengeFacts. TileGradient stands apart from the card
 * and shares no state with it.
 */
import { LinearGradient } from 'expo-linear-gradient';
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { getBrand, getBrandGroup, useSelector } from '@/domain/storeHooks';
import type { Reward } from '@/funds/offers/reward';
import { Concealable } from '@/ui/Concealable';
import { Image } from '@/ui/Image';
import { ChevronRightIcon } from '@/ui/icons/arrows';
import { Touchable } from '@/ui/Touchable';
import { spacing, useTheme } from '@/ui/theme';
import { InfoText, SectionTitle } from '@/ui/typography';
import { AvailableChallengeBadge, BonusChallengeTileBadge } from './BonusRewardBadge';
import { ChallengeProgress } from './ChallengeProgress';
import { challengeFootnote, challengeLocationCount, isInCatalog } from './challengeFacts';

/**
 * Whatever a Touchable takes, such as onPress, is passed on to it. Children are left out because
 * the tile builds its own.
 */
type ChallengeTileProps = Omit<ComponentProps<typeof Touchable>, 'children'> & {
  reward: Reward;
  /**
   * A bonus challenge shows its own badge instead, whatever this says.
   */
  showAvailableBadge?: boolean;
  showLogo?: boolean;
  showLocationCount?: boolean;
};

/** A challenge with its progress. Nothing when it names a restaurant that the catalog lacks. */
export function ChallengeTile({
  reward,
  showAvailableBadge = false,
  showLogo = true,
  showLocationCount = true,
  style,
  ...press
}: ChallengeTileProps) {
  const { borderColor, tileColor, fontColor } = useTheme();
  const brand = getBrand(reward.brandSlug);
  const group = getBrandGroup(reward.groupId);
  // The hooks stand before the early return, because React needs the same hooks in the same order
  // on each render and a restaurant can enter or leave the catalog between two renders.
  const isKnown = useSelector((state) => isInCatalog(state, reward));
  if (!isKnown) return null;

  // The brand goes before the group. The choice is between the owners, not between their logos, so
  // the group's logo is used only when no brand is found.
  const logo = showLogo && (brand ?? group)?.logo.dark;
  // Undefined leaves the count out of the footnote, while a count of 0 is still printed as "0
  // Locations".
  const count = showLocationCount ? challengeLocationCount(reward, { brand, group }) : undefined;
  return (
    <Touchable
      accessibilityRole="button"
      activeOpacity={0.9}
      {...press}
      style={[styles.card, { borderColor, backgroundColor: tileColor }, style]}
    >
      {reward.isBonusReward ? (
        <View role="img" aria-label="Bonus Challenge" accessible style={styles.bonusBadge}>
          <BonusChallengeTileBadge />
        </View>
      ) : (
        showAvailableBadge && (
          <View role="img" aria-label="Challenge Available" accessible style={styles.badge}>
            <AvailableChallengeBadge />
          </View>
        )
      )}
      <View style={styles.content}>
        <SectionTitle style={styles.title}>{reward.title}</SectionTitle>
        <View style={styles.row}>
          {reward.headline ? (
            <InfoText color="secondaryTextColor" style={styles.text}>
              {reward.headline}
            </InfoText>
          ) : null}
          {logo && (
            <View style={styles.logoBox}>
              <Image source={logo} contentFit="contain" style={styles.logo} />
            </View>
          )}
        </View>
        {reward.progressLabel !== undefined && (
          // A button can't hold check boxes: a screen reader gets the progress in words.
          <View role="img" aria-label={reward.progressLabel || 'Progress'} accessible>
            <Concealable hidden>
              <ChallengeProgress reward={reward} />
            </Concealable>
          </View>
        )}
        <View style={[styles.row, styles.footer]}>
          <InfoText color="secondaryTextColor" style={styles.text}>
            {challengeFootnote(reward, count)}
          </InfoText>
          <ChevronRightIcon fill={fontColor} />
        </View>
      </View>
    </Touchable>
  );
}

/** Darkens a picture behind a tile's text. */
export const TileGradient = () => (
  <LinearGradient colors={['rgba(0,0,0,0.6)', 'rgba(0,0,0,0.8)']} style={StyleSheet.absoluteFill} />
);

/**
 * The bottom margin of -12 on both badges eats into the content's padding of 16, which leaves 4
 * between a badge and the title.
 */
const styles = StyleSheet.create({
  card: {
    marginHorizontal: spacing.screenPadding,
    marginBottom: 16,
    borderWidth: 1,
    borderRadius: 16,
    overflow: 'hidden',
  },
  badge: { marginTop: 16, marginLeft: 16, marginBottom: -12 },
  bonusBadge: { marginTop: -1, marginLeft: 16, marginBottom: -12 },
  content: { padding: 16 },
  title: { marginBottom: 8, lineHeight: 24 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  text: { flex: 1, lineHeight: 18 },
  logoBox: { padding: 10, borderRadius: 8, backgroundColor: 'rgba(0, 0, 0, 0.55)' },
  logo: { width: 50, height: 50 },
  footer: { marginTop: 16, gap: 8 },
});
