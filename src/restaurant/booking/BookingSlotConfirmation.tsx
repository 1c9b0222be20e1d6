/*
 * Tells the member, before the partner's page opens, which e-mail address to book with, and goes
 * on to the next page on a press. The address comes from the signed-in user and the name of the
 * account from the build target.
 */
import { StyleSheet, View } from 'react-native';
import { useUser } from '@/domain/member/useUser';
import { Target } from '@/store/target';
import { Button } from '@/ui/buttons/Button';
import { spacing, useTheme } from '@/ui/theme';
import { InfoText, Label, SectionTitle } from '@/ui/typography';
import type { BookingPageProps } from './bookingPages';

/** The partner's page knows a member only by the e-mail address. */
export function BookingSlotConfirmation({ goToNext }: BookingPageProps) {
  const { tileAccent } = useTheme();
  // Without a user the page still renders, with nothing after "Book with".
  const email = useUser()?.email ?? '';
  // Used in both the heading and the small print, so that they name the same account.
  const edition = Target.select({ tolvo: 'tolvo', default: 'Savora' });
  // The heading is a template string because JSX text would fold the line break into a space.
  return (
    <View style={styles.backdrop}>
      <View style={[styles.card, { backgroundColor: tileAccent }]}>
        <SectionTitle center style={styles.heading}>
          {`Use your ${edition}\n account's email address`}
        </SectionTitle>
        <Label center style={styles.text}>
          Book with {email}
        </Label>
        <InfoText center color="secondaryTextColor" style={styles.text}>
          Whether signing in or creating a new account with our reservation partner, ensure you book
          with the email above to get {edition} benefits
        </InfoText>
        <Button rounded label="Continue to booking" onPress={goToNext} style={styles.button} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  backdrop: { flex: 1, paddingHorizontal: spacing.screenPadding, backgroundColor: 'black' },
  card: { gap: spacing.medium, marginTop: 150, padding: 24, borderRadius: 16 },
  heading: { lineHeight: 25 },
  text: { lineHeight: 20 },
  button: { marginTop: spacing.tiny },
});
