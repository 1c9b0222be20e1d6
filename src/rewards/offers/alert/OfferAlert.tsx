/*
 * Shows a modal card for one offer, with its brands or a star, its amount and its expiry. The
 * background, the button, the modal and the timer all close it through one guarded function, so
 * onClose and onDismiss run at most once per mount. With the claim action, the button starts a
 * celebration instead: confetti flies, a haptic follows and the alert closes by itself. A silent
 * offer draws nothing and closes as soon as it is mounted, so its callbacks still run.
 */
import { DateTime } from 'luxon';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { currentTime } from '@/core/clock';
import { useLatest } from '@/core/hooks/useLatest';
import { filterEntitiesByActiveVisibilityMask } from '@/domain/catalog/visibilityMask';
import type { Brand } from '@/domain/entities';
import { getBrands } from '@/domain/storeHooks';
import { haptics } from '@/platform/display/haptics';
import type { Offer } from '@/store/records/wallet';
import { AlertBackground, AlertButton } from '@/ui/alert/alertCard';
import { useBranding } from '@/ui/enterprises/appConfig';
import type { ModalProps } from '@/ui/modals';
import { Modal } from '@/ui/modals/Modal';
import { useModalTitle } from '@/ui/modals/modalTitle';
import { fonts, SCREEN_WIDTH, useTheme } from '@/ui/theme';
import { ResponsiveSize } from '@/ui/theme/responsive';
import { BrandCarousel } from '@/ui/tiles/BrandCarousel';
import { OfferDuration } from '@/ui/tiles/OfferDuration';
import { RewardsStarIllustration } from '@/ui/tiles/RewardsStar';
import { InfoText, Label, SectionTitle, Title } from '@/ui/typography';
import { dollars, expiryOf } from '../offerFacts';
import { ConfettiCannon } from './ConfettiCannon';
import { brandSentence, withRedeemableTimes } from './offerAlertText';

declare module '@/ui/modals' {
  interface ModalParams {
    OfferAlert: {
      offer: Offer;
      /** "Claim now" in place of "Got it". It only celebrates: nothing is sent. */
      showClaimAction?: boolean;
      /**
       * Runs right after onClose, also for a silent offer.
       */
      onDismiss?: () => void;
    };
  }
}

/**
 * Milliseconds. The confetti's flight and the closing timer share it, so the alert closes as the
 * pieces have faded out.
 */
const CELEBRATION = 3000;

/** Reminds the member of an offer that they hold. */
export function OfferAlert(props: ModalProps<'OfferAlert'>) {
  const { offer, showClaimAction = false, modalRef } = props;
  const { teal } = useTheme();
  const isSilent = offer.type === 'earned_bonus' || offer.name === 'Savora Referral Reward';
  const [isCelebrating, setCelebrating] = useState(false);
  // A shared value, so that firing the cannon needs no render of its own.
  const cannon = useSharedValue(false);

  // Closing can be asked for twice, for instance by a press on the background during the
  // celebration and then by the timer. The first one wins.
  const isClosed = useRef(false);
  const close = useLatest(() => {
    if (isClosed.current) return;
    // Set before the callbacks run, so a close that one of them sets off returns at once.
    isClosed.current = true;
    props.onClose();
    props.onDismiss?.();
  });

  // Closing calls back into the parent, so it waits for an effect and doesn't happen during the
  // render.
  useEffect(() => {
    if (isSilent) close.current();
    else haptics.trigger('impactMedium');
  }, [isSilent, close]);

  // The success haptic comes at 2500 ms and the close at 3000. The cleanup stops both timers when
  // the alert goes earlier, or the phone would still buzz after it.
  useEffect(() => {
    if (!isCelebrating) return;
    cannon.set(true);
    const success = setTimeout(() => haptics.trigger('notificationSuccess'), CELEBRATION - 500);
    const end = setTimeout(() => close.current(), CELEBRATION);
    return () => {
      clearTimeout(success);
      clearTimeout(end);
    };
  }, [isCelebrating, cannon, close]);

  // Stands after the hooks, which have to run for a silent offer too: one of them does the
  // closing.
  if (isSilent) return null;
  return (
    <Modal
      fullScreen
      modalRef={modalRef}
      onClose={close.current}
      panGestureEnabled={false}
      style={styles.sheet}
    >
      <View style={styles.column}>
        <ConfettiCannon enabled={cannon} duration={CELEBRATION} />
        <AlertBackground onPress={close.current} />
        <OfferCard offer={offer}>
          <AlertButton
            look="normal"
            color={teal}
            label={showClaimAction ? 'Claim now' : 'Got it'}
            loading={isCelebrating}
            onPress={showClaimAction ? () => setCelebrating(true) : close.current}
          />
        </OfferCard>
      </View>
    </Modal>
  );
}

function OfferCard({ offer, children }: ViewProps & { offer: Offer }) {
  const { tileColor } = useTheme();
  const { appName } = useBranding();
  const brands = getBrands(offer.brandSlugs);
  // Made once, on the first render. Later renders keep the same words, so the text can't change
  // while the member reads it.
  const [sentence] = useState(() => brandSentence(brands, appName));
  const title =
    offer.type === 'comeback' ? `Dine with ${appName} again` : 'You still have a Reward';
  const expiry = expiryOf(offer);
  useModalTitle(title);
  return (
    <View style={[styles.card, { backgroundColor: tileColor }]}>
      <Picture brands={brands} />
      <SectionTitle accessibilityRole="header" center mv={20}>
        {title}
      </SectionTitle>
      <Title numberOfLines={1} adjustsFontSizeToFit style={styles.amount}>
        {dollars(offer.amount)} ON US
      </Title>
      {offer.minimumSpend ? (
        <Label color="secondaryTextColor" mt={4}>
          toward your next {dollars(offer.minimumSpend)}+ meal
        </Label>
      ) : null}
      <Label center style={styles.body}>
        {withRedeemableTimes(sentence, offer)}
      </Label>
      {expiry && (
        <InfoText color={daysUntil(expiry) < 15 ? 'red' : 'fontColor'}>
          Offer expires <OfferDuration date={expiry} />
        </InfoText>
      )}
      {children}
    </View>
  );
}

/**
 * Days with their fraction, and negative for a past date. The expiry line is red below 15, so 14.9
 * is red and 15 is not.
 */
const daysUntil = (date: Date) => DateTime.fromJSDate(date).diff(currentTime(), 'days').days;

/**
 * Worked out once, when the module loads. On a screen 400 wide, the star is 104 wide and 78 high.
 */
const STAR_WIDTH = 0.26 * SCREEN_WIDTH;
const starSize = { width: STAR_WIDTH, height: 0.75 * STAR_WIDTH };
const tileDimensions = { tileWidth: 80, tileHeight: 80, tileMargin: 10, tileRadius: 8 };

/**
 * The star is for an offer without brands. That is decided on the full list, before the mask
 * filters what the carousel shows.
 */
const Picture = ({ brands }: { brands: Brand[] }) =>
  brands.length === 0 ? (
    <RewardsStarIllustration {...starSize} style={styles.star} />
  ) : (
    <BrandCarousel
      brands={filterEntitiesByActiveVisibilityMask(brands, { appliedMask: ['hideCarousels'] })}
      minImageCount={brands.length}
      tileDimensions={tileDimensions}
      style={styles.carousel}
    />
  );

/** Holds buttons side by side at the lower edge of the card. */
export function AlertActions({ style, ...view }: ViewProps) {
  const { borderColor } = useTheme();
  return <View {...view} style={[styles.actions, { borderColor }, style]} />;
}

/**
 * The card doesn't clip its children, so the actions repeat its radius of 16 at their lower
 * corners.
 */
const styles = StyleSheet.create({
  sheet: { backgroundColor: 'transparent' },
  column: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 24 },
  card: {
    alignItems: 'center',
    justifyContent: 'center',
    width: '100%',
    maxWidth: 350,
    minHeight: 300,
    paddingBottom: 30,
    borderRadius: 16,
  },
  star: { marginTop: 16 },
  carousel: { width: '100%', marginTop: 30 },
  amount: {
    maxWidth: '90%',
    fontFamily: fonts.extrabold,
    fontSize: ResponsiveSize(40),
    lineHeight: 43,
  },
  body: {
    marginTop: 20,
    marginBottom: 10,
    marginHorizontal: 40,
    fontSize: ResponsiveSize(18),
    lineHeight: 22,
  },
  actions: {
    flexDirection: 'row',
    marginTop: 20,
    borderTopWidth: 1,
    borderBottomLeftRadius: 16,
    borderBottomRightRadius: 16,
    overflow: 'hidden',
  },
});
