import { DateTime } from 'luxon';
import type { ReactNode, RefObject } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { currentTime } from '@/core/clock';
import { useTracking } from '@/core/events/tracking';
import { MAX_KEYBOARD_AVOID_BUTTON_HEIGHT } from '@/ui/buttons/KeyboardAvoidButton';
import { DatePickerField } from '@/ui/dates/DatePickerField';
import { CurrencyFormField } from '@/ui/fields/CurrencyField';
import { type BasicFormFieldProps, FormTextField } from '@/ui/fields/FormTextField';
import { CalendarIcon } from '@/ui/icons';
import { spacing } from '@/ui/theme';
import { ResponsiveSize } from '@/ui/theme/responsive';
import { Heading } from '@/ui/typography';
import { isEmail } from './giftDraft';
import type { GiftMaking } from './useGiftMaking';

type Scroller = RefObject<ScrollView | null>;

/** Leaves room for the button at the lower edge. */
export const GiftFields = ({ ref, children }: { ref: Scroller; children: ReactNode }) => (
  <ScrollView ref={ref} keyboardShouldPersistTaps="handled" contentContainerStyle={styles.page}>
    {children}
  </ScrollView>
);

/** A question of the form, with the fields that answer it. */
export const Question = ({ asks, children }: { asks: ReactNode; children: ReactNode }) => (
  <View style={styles.question}>
    <Heading accessibilityRole="header" style={styles.heading}>
      {asks}
    </Heading>
    {children}
  </View>
);

export type FieldProps = { gift: GiftMaking; autoScrollRef: Scroller };

type TextFieldProps = FieldProps & Pick<BasicFormFieldProps, 'label' | 'onEndEditing'>;

export const RecipientField = ({ gift, ...field }: TextFieldProps) => (
  <FormTextField
    {...field}
    autoCapitalize="words"
    value={gift.draft.recipient}
    onChangeValue={(recipient) => gift.change({ recipient })}
  />
);

export const MessageField = ({ gift, ...field }: TextFieldProps) => (
  <FormTextField
    {...field}
    placeholder="Enjoy a gift on me!"
    multiline
    largeField
    value={gift.draft.message}
    onChangeValue={(message) => gift.change({ message })}
    style={styles.message}
  />
);

export function EmailField({ gift, ...field }: FieldProps & { placeholder: string }) {
  const { email } = gift.draft;
  return (
    <FormTextField
      {...field}
      accessibilityLabel={field.placeholder}
      autoCapitalize="none"
      autoCorrect={false}
      keyboardType="email-address"
      value={email}
      onChangeValue={(typed) => gift.change({ email: typed })}
      validationError={email === '' || isEmail(email) ? undefined : 'Invalid email address'}
    />
  );
}

type AmountFieldProps = FieldProps & { balance: number; tooMuch: string };

export function AmountField({ gift, balance, tooMuch, autoScrollRef }: AmountFieldProps) {
  const { log } = useTracking();
  const { amount } = gift.draft;
  // The gift lowers the balance while its form is still in sight.
  const isTooMuch = !gift.isLocked && (amount.value ?? 0) > balance;
  return (
    <CurrencyFormField
      label="Gift Amount"
      placeholder="$0.00"
      autoScrollRef={autoScrollRef}
      value={amount}
      onChangeValue={(typed) => gift.change({ amount: typed })}
      onEndEditing={() => log('edit_gift_amount')}
      validationError={isTooMuch ? tooMuch : undefined}
    />
  );
}

const DAYS_AHEAD = 364;

type DateFieldProps = {
  gift: GiftMaking;
  /** The day to name. */
  date?: Date;
  /** Stands in the field when there is none. */
  otherwise?: string;
};

export function DateField({ gift, date, otherwise }: DateFieldProps) {
  const today = currentTime();
  const day = date && DateTime.fromJSDate(date).toFormat('LLLL d yyyy', { locale: 'en-US' });
  return (
    <DatePickerField
      placeholder="Date"
      rightIcon={CalendarIcon}
      timeZoneName={today.zoneName ?? undefined}
      minimumDate={today.toJSDate()}
      maximumDate={today.plus({ days: DAYS_AHEAD }).toJSDate()}
      value={date}
      maskedValue={day ? `Send on ${day}` : (otherwise ?? '')}
      onChange={(picked) => gift.change({ date: picked })}
    />
  );
}

const styles = StyleSheet.create({
  page: {
    gap: spacing.small,
    padding: spacing.screenPadding,
    paddingBottom: MAX_KEYBOARD_AVOID_BUTTON_HEIGHT + 32,
  },
  question: { gap: spacing.small, marginTop: spacing.small },
  heading: { lineHeight: ResponsiveSize(23) },
  message: { minHeight: 150 },
});
