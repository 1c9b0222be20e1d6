import { useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { colors } from '@/core/colors';
import { useTracking } from '@/core/events/tracking';
import { formatCurrency } from '@/core/money';
import { useCountdownTimer } from '@/domain/wallet/countdown';
import CheckmarkIcon from '@/illustrations/Checkmark';
import { haptics } from '@/platform/display/haptics';
import { clipboard } from '@/platform/sharing/clipboard';
import { useNavigation } from '@/shell/useNavigation';
import { Target } from '@/store/target';
import { StickyBackButton } from '@/ui/buttons/BackButton';
import { Button } from '@/ui/buttons/Button';
import { useBranding } from '@/ui/enterprises/appConfig';
import { showToast } from '@/ui/feedback/toast';
import { Image } from '@/ui/Image';
import { ReferralCopyIcon } from '@/ui/icons';
import { useModal } from '@/ui/modals/useModal';
import { Touchable } from '@/ui/Touchable';
import { fonts, spacing, useTheme } from '@/ui/theme';
import { ResponsiveSize } from '@/ui/theme/responsive';
import { ExtraBold, InfoText, Label } from '@/ui/typography';
import { BackgroundGradient, IntroHeading } from './introParts';
import { ReferralQrCode } from './ReferralQrCode';
import { DEFAULT_REFERRAL_AMOUNT, type ReferralDetails } from './referralDetails';
import { showMissingLinkToast, useReferrals } from './useReferrals';

/** What a friend gets, what the member gets, and the link that brings both. */
export function ReferralsScreen() {
  const navigation = useNavigation();
  const { openModal } = useModal();
  const { log } = useTracking();
  const { insets } = useTheme();
  const { details, link, totalCount, setDiscovered, shareReferral } = useReferrals();

  function open(modal: 'ReferralList' | 'ReferralFAQ', event: string) {
    setDiscovered(true);
    openModal(modal);
    log(event);
  }

  function copy() {
    if (!link) return showMissingLinkToast();
    copyReferralLink(link);
    setDiscovered(true);
    log('copy_referral_link');
  }

  return (
    <View style={styles.screen}>
      <Image
        source={require('@/assets/images/referrals/dining-header.png')}
        style={styles.picture}
      />
      <BackgroundGradient solidFrom={0.55} />
      <StickyBackButton onPress={() => navigation.goBack()} style={styles.above} />
      {totalCount > 0 && (
        <ListButton
          count={totalCount}
          onPress={() => open('ReferralList', 'view_referrals_history_screen')}
        />
      )}
      <ScrollView contentContainerStyle={[styles.content, { paddingTop: insets.top + 80 }]}>
        <View style={styles.code}>{link && <ReferralQrCode link={link} />}</View>
        <BonusPill {...details} />
        <Pitch {...details} />
        <Touchable
          accessibilityRole="button"
          onPress={() => open('ReferralFAQ', 'click_learn_more_about_referrals')}
          style={styles.terms}
        >
          <InfoText color="secondaryTextColor" style={styles.underlined}>
            Terms Apply
          </InfoText>
        </Touchable>
      </ScrollView>
      <Footer onCopy={copy} onShare={shareReferral} />
    </View>
  );
}

function copyReferralLink(link: string) {
  haptics.trigger('impactMedium');
  clipboard.copy(link).then(
    () =>
      showToast('Copied to clipboard', {
        icon: <CheckmarkIcon fill={colors.green} stroke="white" style={styles.tick} />,
        variant: 'clipboard',
        duration: 3000,
        dismissible: true,
        bottomOffset: 150,
      }),
    () => showToast('Unable to copy'),
  );
}

function ListButton({ count, onPress }: { count: number; onPress: () => void }) {
  const { tileColor, accentColor, insets } = useTheme();
  return (
    <Touchable
      accessibilityRole="button"
      onPress={onPress}
      style={[styles.list, styles.above, { top: insets.top + 16, backgroundColor: tileColor }]}
    >
      <Label style={styles.bold}>Your Referrals</Label>
      <View style={[styles.count, { backgroundColor: accentColor }]}>
        <InfoText color="accentTextColor" style={styles.bold}>
          {count}
        </InfoText>
      </View>
    </Touchable>
  );
}

function BonusPill({ endDate, referralKickbackMultiplier }: ReferralDetails) {
  // The end date may come later than the screen, or be moved.
  const [expiredDate, setExpiredDate] = useState<string>();
  const { formattedTimeRemainingLabel } = useCountdownTimer({
    expirationDate: endDate,
    onCountdownExpiration: () => setExpiredDate(endDate),
  });
  if (!endDate || endDate === expiredDate) return null;
  return (
    <View style={styles.bonus}>
      <InfoText color="white" numberOfLines={1} style={styles.bold}>
        {`${referralKickbackMultiplier}X BONUS ${formattedTimeRemainingLabel}`}
      </InfoText>
    </View>
  );
}

function Pitch(details: ReferralDetails) {
  const { appName } = useBranding();
  const { referredDiscount, referredMinSpend, kickbackAmount, getsKickback } = details;
  const whom = Target.current === 'tolvo' ? 'friends with an edu email' : 'friends';
  return (
    <View style={styles.pitch}>
      <Headline {...details} />
      <Label center style={styles.description}>
        {`Refer ${whom} to ${appName} and we'll give them\n`}
        <ExtraBold>{`${referredDiscount} off a ${referredMinSpend}+ meal.`}</ExtraBold>
      </Label>
      {getsKickback && (
        <Label center color="secondaryTextColor" mt={12} style={styles.description}>
          {` Once they close their bill with ${appName}, `}
          <ExtraBold>{`you'll get ${kickbackAmount}`}</ExtraBold>.
        </Label>
      )}
    </View>
  );
}

function Headline(details: ReferralDetails) {
  const { referredDiscount, kickbackAmount } = details;
  if (Target.current !== 'savora' || !details.hasSpecialReferralOffer)
    return (
      <IntroHeading>
        {details.getsKickback ? details.tagLine : `Give a Friend ${referredDiscount}, On Us!`}
      </IntroHeading>
    );
  return (
    <IntroHeading>
      {`Give ${referredDiscount}, \nGet `}
      <Text style={styles.struck}>{formatCurrency(DEFAULT_REFERRAL_AMOUNT, false)}</Text>
      {` ${kickbackAmount} On Us!`}
    </IntroHeading>
  );
}

function Footer({ onCopy, onShare }: { onCopy: () => void; onShare: () => unknown }) {
  const { insets, tileColor, tileAction, accentColor, accentTextColor } = useTheme();
  const paddingBottom = Math.max(insets.bottom + 8, 25);
  return (
    <View style={[styles.footer, { backgroundColor: tileColor, paddingBottom }]}>
      <Button
        circular
        accessibilityLabel="Click to copy referral code to clipboard"
        icon={<ReferralCopyIcon />}
        color={tileAction}
        onPress={onCopy}
      />
      <Button
        rounded
        label="Share referral"
        color={accentColor}
        onPress={onShare}
        style={styles.share}
        textStyle={{ color: accentTextColor }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.midnightLight },
  picture: { position: 'absolute', top: 0, left: 0, right: 0, height: '55%' },
  above: { zIndex: 1 },
  bold: { fontFamily: fonts.bold },
  list: {
    position: 'absolute',
    right: spacing.screenPadding,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    height: 48,
    paddingLeft: 18,
    paddingRight: 10,
    borderRadius: 24,
  },
  count: {
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: 28,
    height: 28,
    paddingHorizontal: 6,
    borderRadius: 14,
  },
  content: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 20,
  },
  code: { height: 188, marginBottom: 28, borderRadius: 12, overflow: 'hidden' },
  bonus: {
    marginBottom: 14,
    paddingVertical: 8,
    paddingHorizontal: 14,
    borderRadius: 20,
    backgroundColor: colors.borderBlue,
  },
  pitch: { alignSelf: 'stretch' },
  description: { lineHeight: ResponsiveSize(24) },
  struck: { color: colors.subtleGrey, textDecorationLine: 'line-through' },
  terms: { padding: 20 },
  underlined: { textDecorationLine: 'underline' },
  tick: { marginRight: 10 },
  footer: {
    flexDirection: 'row',
    gap: spacing.small,
    padding: 20,
    borderTopLeftRadius: 24,
    borderTopRightRadius: 24,
  },
  share: { flex: 1 },
});
