import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { now } from '@/core/clock';
import type { RemoteImage } from '@/core/images';
import { defaultMMKVInstance } from '@/core/keyValueStores';
import { formatCurrency } from '@/core/money';
import type { Brand, Location, MemberOffer } from '@/domain/entities';
import { LAST_SEEN_KEY } from '@/funds/offers/bookingAssistantOffer';
import { useAppDispatch } from '@/store/store';
import { dismissOffer } from '@/store/walletSlice';
import { AlertBackground } from '@/ui/alert/alertCard';
import { Button } from '@/ui/buttons/Button';
import { Image } from '@/ui/Image';
import type { ModalProps } from '@/ui/modals';
import { Modal } from '@/ui/modals/Modal';
import { useModalTitle } from '@/ui/modals/modalTitle';
import { useModal } from '@/ui/modals/useModal';
import { fonts, useTheme } from '@/ui/theme';
import { ResponsiveSize } from '@/ui/theme/responsive';
import { BaseText, Heading, Label } from '@/ui/typography';
import { CloseButton } from './CloseButton';

declare module '@/ui/modals' {
  interface ModalParams {
    /** Without a location the member chooses one when they book. */
    BookingAssistant: { onboardingOffer: MemberOffer; brand: Brand; location?: Location };
  }
}

const wholeDollars = (amount: number) => formatCurrency(Math.round(amount), false);

/** Invites the member to book a table where an offer is waiting for them. */
export function BookingAssistantModal({
  onboardingOffer: offer,
  brand,
  location,
  ...modal
}: ModalProps<'BookingAssistant'>) {
  const { tileColor, fontColor, yellow, black } = useTheme();
  const { openModal } = useModal();
  const dispatch = useAppDispatch();
  const group = brand.getGroup();
  useModalTitle(offer.name);
  useEffect(() => void defaultMMKVInstance.set(LAST_SEEN_KEY, now()), []);

  function dismiss() {
    dispatch(dismissOffer(offer));
    modal.onClose();
  }

  function reserve() {
    if (group) openModal('Reservation', { group, brand, location });
    dismiss();
  }

  return (
    <Modal {...modal} style={styles.transparent}>
      <View style={styles.screen}>
        <AlertBackground onPress={dismiss} />
        <View style={[styles.card, { backgroundColor: tileColor }]}>
          <View style={styles.picture}>
            <Image
              source={brand.header ?? group?.header}
              contentFit="cover"
              style={StyleSheet.absoluteFill}
            />
            <View style={styles.shade} />
            <RestaurantName
              logo={brand.logo.dark ?? group?.logo.dark}
              name={location?.name || brand.name || group?.name}
            />
          </View>
          <View style={styles.texts}>
            <Heading center color="yellow" numberOfLines={2} accessibilityRole="header">
              {offer.name}
            </Heading>
            <BaseText center style={styles.amount}>
              {`${wholeDollars(offer.amount)} OFF`}
            </BaseText>
            {!!offer.minimumSpend && (
              <Label center color="#9fa0b6">
                {`your next ${wholeDollars(offer.minimumSpend)}+ visit`}
              </Label>
            )}
          </View>
          <Button
            testID="makeReservationButton"
            label="Make a Reservation"
            color={yellow}
            textStyle={{ color: black }}
            onPress={reserve}
            style={styles.reserve}
          />
          <Button
            testID="maybeLaterButton"
            label="Maybe later"
            color="transparent"
            textStyle={{ color: fontColor }}
            onPress={dismiss}
            style={styles.later}
          />
          <CloseButton
            testID="closeBookingAssistantButton"
            accessibilityLabel="Close Booking Assistant Modal"
            onPress={dismiss}
          />
        </View>
      </View>
    </Modal>
  );
}

const RestaurantName = ({ logo, name }: { logo?: RemoteImage; name?: string }) =>
  logo ? (
    <Image source={logo} contentFit="contain" accessibilityLabel={name} style={styles.logo} />
  ) : (
    <BaseText center color="white" numberOfLines={2} adjustsFontSizeToFit style={styles.name}>
      {name}
    </BaseText>
  );

const styles = StyleSheet.create({
  transparent: { backgroundColor: 'transparent' },
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 16 },
  card: { width: 340, maxWidth: '100%', maxHeight: 530, borderRadius: 16, overflow: 'hidden' },
  picture: { height: 182, paddingTop: 60, paddingHorizontal: 20, alignItems: 'center' },
  shade: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0, 0, 0, 0.3)' },
  logo: { width: ResponsiveSize(300), maxWidth: '100%', height: 62 },
  name: {
    fontFamily: fonts.extrabold,
    fontSize: ResponsiveSize(36),
    lineHeight: ResponsiveSize(38),
  },
  texts: { paddingTop: 24, paddingHorizontal: 20 },
  amount: {
    marginTop: 8,
    fontFamily: fonts.extrabold,
    fontSize: ResponsiveSize(48),
    lineHeight: 56,
  },
  reserve: { height: 62, marginTop: 24, marginHorizontal: 20 },
  later: { marginTop: 4, marginBottom: 12, marginHorizontal: 20 },
});
