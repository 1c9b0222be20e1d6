import { useRef } from 'react';
import { Keyboard, ScrollView, StyleSheet, View } from 'react-native';
import { ReservationBrandTile } from '@/payment/openTab/page/ReservationBrandTile';
import { isBookedByRequest } from '@/restaurant/reservations/reserveTable';
import { useAlert } from '@/ui/alert/useAlert';
import { Button } from '@/ui/buttons/Button';
import { FormTextField } from '@/ui/fields/FormTextField';
import { spacing, useTheme } from '@/ui/theme';
import type { BookingPageProps } from '../bookingPages';
import { TableFacts } from './TableFacts';

/** The last look at a table, with notes for the restaurant, before it is booked. */
export function SevenroomsBookingConfirmation({ reservation, ...page }: BookingPageProps) {
  const { insets } = useTheme();
  const { withError } = useAlert();
  const scroll = useRef<ScrollView>(null);
  const { location, provider, slot, notes, stage } = reservation;

  async function confirm() {
    Keyboard.dismiss();
    try {
      if (!(await reservation.reserveSlot())) return;
      if (isBookedByRequest(provider, slot)) page.goToNext();
      else page.goToPage('ExternalBookingComplete');
    } catch (failure) {
      withError(failure);
    }
  }

  return (
    <>
      <ScrollView
        ref={scroll}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.page}
      >
        {location && <ReservationBrandTile location={location} />}
        <TableFacts reservation={reservation} />
        <FormTextField
          label="Reservation notes (Optional)"
          placeholder="Add additional reservation notes…"
          value={notes ?? ''}
          onChangeValue={reservation.setNotes}
          editable={stage !== 'booking'}
          largeField
          multiline
          textAlignVertical="top"
          autoScrollRef={scroll}
          style={styles.notes}
          inputStyle={styles.input}
        />
      </ScrollView>
      <View style={[styles.footer, { paddingBottom: Math.max(insets.bottom, 10) + 4 }]}>
        <Button rounded label="Confirm" onPress={confirm} />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  page: { gap: 20, padding: spacing.screenPadding },
  notes: { height: 'auto', minHeight: 160 },
  input: { minHeight: 116 },
  footer: { justifyContent: 'center', minHeight: 90, padding: spacing.screenPadding },
});
