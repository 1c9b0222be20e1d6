import { ScrollView, StyleSheet, View } from 'react-native';
import { CirceCheckIcon } from '@/illustrations/Checkmark';
import { useNavigationRef } from '@/shell/useNavigation';
import { useFeature } from '@/store/features';
import { KeyboardAvoidButton } from '@/ui/buttons/KeyboardAvoidButton';
import { spacing } from '@/ui/theme';
import { BlockTitle, Heading, InfoText } from '@/ui/typography';
import { useBackPress } from '@/ui/useBackPress';
import type { BookingPageProps } from '../bookingPages';
import { TableFacts } from './TableFacts';

export function SevenroomsBookingSuccess({ brand, reservation, closeModal }: BookingPageProps) {
  const navigation = useNavigationRef();
  const { discovery } = useFeature();
  // The page below would offer to book the table again.
  useBackPress(() => {
    closeModal();
    return true;
  });

  function finish() {
    closeModal();
    navigation.current?.navigate('_Tabs', { screen: discovery.active ? 'Discovery' : 'Wallet' });
  }

  return (
    <>
      <ScrollView tabIndex={0} contentContainerStyle={styles.page}>
        <View style={styles.news}>
          <CirceCheckIcon width={52} height={54} fill="#1DC194" stroke="white" />
          <BlockTitle center>Reservation confirmed</BlockTitle>
        </View>
        <TableFacts
          reservation={reservation}
          title={(brand ?? reservation.location?.getBrand())?.name}
        />
        <Section
          title="Cancellation Policy"
          text="While you won’t be charged if you need to cancel, we ask that you do so at least 24 hours in advance."
        />
        <Section
          title="Need to know"
          text="Your reservation is managed by SevenRooms. For changes, please consult the confirmation email in your email."
        />
      </ScrollView>
      <KeyboardAvoidButton visible label="Done" onPress={finish} style={styles.done} />
    </>
  );
}

const Section = ({ title, text }: { title: string; text: string }) => (
  <View style={styles.section}>
    <Heading accessibilityRole="header">{title}</Heading>
    <InfoText color="secondaryTextColor" style={styles.text}>
      {text}
    </InfoText>
  </View>
);

const styles = StyleSheet.create({
  page: { gap: 24, padding: spacing.screenPadding, paddingBottom: 140 },
  news: { alignItems: 'center', gap: 16, paddingTop: 24, paddingBottom: 8 },
  section: { gap: 8 },
  text: { lineHeight: 20 },
  done: { borderTopLeftRadius: 17, borderTopRightRadius: 17 },
});
