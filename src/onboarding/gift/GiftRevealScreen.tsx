import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { formatCurrency } from '@/core/money';
import { locationsLabel, universalLocationsLabel } from '@/domain/labels';
import { getBrandGroup } from '@/domain/storeHooks';
import { Image } from '@/ui/Image';
import { PinIcon } from '@/ui/icons';
import { useModal } from '@/ui/modals/useModal';
import { Touchable } from '@/ui/Touchable';
import { fonts, spacing, useTheme } from '@/ui/theme';
import { ResponsiveSize } from '@/ui/theme/responsive';
import { BaseText, Heading, Label } from '@/ui/typography';
import { OnboardingStatusIndicator } from '../legacy/OnboardingStatusIndicator';
import type { OnboardingPageProps } from '../onboardingPages';
import { NextButton, PageFooter } from '../PageFooter';
import { GiftDescription, GiftHeading } from './giftText';

/** Shows one gift that has just been claimed. */
export function GiftRevealScreen({
  gift,
  goToNext,
  changeVideoTrack,
}: OnboardingPageProps<'GiftReveal'>) {
  const { accentColor, fontColor, tileColor } = useTheme();
  const { openModal } = useModal();
  const group = getBrandGroup(gift.groupId);
  const logo = group?.logo.dark ?? gift.brandImage.dark;
  const isCash = gift.account === 'cash';
  // biome-ignore lint/correctness/useExhaustiveDependencies: once, when the page first shows.
  useEffect(() => {
    if (group) changeVideoTrack({ id: 'gift-background', ...group.headerVideo });
  }, []);

  return (
    <View style={styles.page}>
      <View style={styles.gift}>
        {logo && <Image source={logo} contentFit="contain" style={styles.logo} />}
        <View style={[styles.pill, { backgroundColor: accentColor }]} />
        <BaseText style={styles.amount}>{formatCurrency(gift.amount)}</BaseText>
        <Heading>Balance Added</Heading>
        {!isCash && (
          <View style={styles.row}>
            <PinIcon height={16} fill={fontColor} />
            <Label>{locationsLabel(gift.locations)}</Label>
          </View>
        )}
      </View>
      <View style={[styles.panel, { backgroundColor: tileColor }]}>
        <View style={styles.words}>
          <GiftHeading>{'Bon\nAppétit!'}</GiftHeading>
          <GiftDescription>
            {isCash
              ? `Discover and dine at ${universalLocationsLabel()}+ venues including restaurants, cafés and nightclubs.`
              : "We've added the credit to your House Account. Use the app to make a reservation. Cheers!"}
          </GiftDescription>
        </View>
        <PageFooter style={styles.row}>
          <OnboardingStatusIndicator current={2} num={3} style={styles.steps} />
          {isCash && (
            <Touchable
              accessibilityRole="button"
              onPress={() => openModal('UniversalFAQ', {})}
              style={styles.link}
            >
              <Heading>FAQs</Heading>
            </Touchable>
          )}
          <NextButton onPress={goToNext} />
        </PageFooter>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  // The backdrop's own shade is too light for words in the middle of a film.
  page: { flex: 1, backgroundColor: 'rgba(0, 0, 0, 0.5)' },
  gift: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 10 },
  logo: { width: 250, height: 120, flexShrink: 1 },
  pill: { width: 40, height: 6, borderRadius: 3 },
  amount: { fontFamily: fonts.bold, fontSize: ResponsiveSize(58), lineHeight: ResponsiveSize(66) },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  panel: { borderTopLeftRadius: 24, borderTopRightRadius: 24 },
  words: { paddingTop: 24, paddingBottom: 8, paddingHorizontal: spacing.screenPadding },
  steps: { marginRight: 'auto' },
  link: { padding: spacing.medium },
});
