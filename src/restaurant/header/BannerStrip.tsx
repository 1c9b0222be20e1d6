import { StyleSheet, View } from 'react-native';
import { colors, hexWithOpacity } from '@/core/colors';
import { useCashRates, useNextCashBackPeriodForLocation } from '@/domain/wallet/creditBack';
import { ChevronDownIcon } from '@/ui/icons/arrows';
import { PercentageBubbleIcon } from '@/ui/icons/money';
import { Touchable } from '@/ui/Touchable';
import { fonts, spacing } from '@/ui/theme';
import { RewardsStar } from '@/ui/tiles/RewardsStar';
import { InfoText, Label } from '@/ui/typography';
import type { Subject } from '../blocks/blockProps';
import { type Banner, chooseBanner } from './banner';
import { PANEL_OVERLAP } from './DetailHeader';

export function useBanner({ group, brand, location }: Subject) {
  const { currentPlan, variableRateSupported } = useCashRates();
  return chooseBanner({
    offers: group.offers,
    balance: group.conditionalBalance,
    brandSlug: brand?.slug,
    locationId: location?.id,
    plan: currentPlan,
    variableRateSupported,
    nextPeriod: useNextCashBackPeriodForLocation(location),
  });
}

type BannerStripProps = { banner: Banner; onViewMore: () => void };

/** Lies along the header's lower edge, partly under the page's panel. */
export const BannerStrip = ({ banner: { kind, text }, onViewMore }: BannerStripProps) => (
  <View style={styles.strip}>
    {kind === 'offer' ? <RewardsStar size={18} /> : <PercentageBubbleIcon width={18} height={18} />}
    <Label color="white" numberOfLines={1} style={styles.text}>
      {text}
    </Label>
    {kind === 'schedule' && (
      <Touchable accessibilityRole="button" onPress={onViewMore} style={styles.more}>
        <InfoText color="white">View more</InfoText>
        <ChevronDownIcon width={11} height={11} />
      </Touchable>
    )}
  </View>
);

const styles = StyleSheet.create({
  strip: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    height: 60,
    paddingHorizontal: spacing.screenPadding,
    paddingBottom: PANEL_OVERLAP,
    borderTopLeftRadius: 18,
    borderTopRightRadius: 18,
    backgroundColor: hexWithOpacity(colors.midnightDark, 0.8),
  },
  text: { flex: 1, fontFamily: fonts.bold },
  more: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'stretch',
    gap: 6,
    paddingLeft: 8,
    outlineOffset: -2,
  },
});
