import { type Ref, type RefObject, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { type ScrollView, StyleSheet, View } from 'react-native';
import { SavoraError } from '@/core/api/errors';
import { useTracking } from '@/core/events/tracking';
import { CardField, createCardToken } from '@/platform/services/cardField';
import type { CardEntry } from '@/platform/services/cardField.types';
import type { PaymentMethod } from '@/store/records/user';
import { type FieldHandle, FormTextField } from '@/ui/fields/FormTextField';
import { type TextInputRecord, useTextInput, validateAllInputs } from '@/ui/fields/formInput';
import { EXPIRY_MASK } from '@/ui/fields/inputMask';
import { validateHasValue } from '@/ui/fields/validators';
import { Seperator } from '@/ui/layout/separators';
import { ReplayMask } from '@/ui/ReplayMask';
import { fonts, useTheme } from '@/ui/theme';
import { ResponsiveSize } from '@/ui/theme/responsive';
import { InfoText } from '@/ui/typography';
import { validateExpiry } from './cardValidation';

export type AddCardFormHandle = {
  /** Of a new card. */
  getToken(): Promise<{ token?: string; nickname: string }>;
  /** A card's number is its last four digits, or a saved card's name. */
  getCardDetails(): { zipCode: string; nickname: string; cardNumber: string; expiryDate: string };
  /** Whether the form deals with the error itself. A new card's has no field to point at. */
  respondToError(error: SavoraError): boolean;
};

type AddCardFormProps = {
  /** The saved card to correct. Without it the form takes a new one. */
  card?: PaymentMethod;
  scrollRef?: RefObject<ScrollView | null>;
  cardIsValid?: (isValid: boolean) => void;
  cardIsPartiallyFilled?: (isFilled: boolean) => void;
  hideCardNumber?: boolean;
  hideDescription?: boolean;
  /** What the bank has refused for this card. */
  invalidZipCodes?: string[];
  invalidExpiryDates?: string[];
  ref?: Ref<AddCardFormHandle>;
};

export function AddCardForm({
  card,
  scrollRef,
  cardIsValid,
  cardIsPartiallyFilled,
  hideCardNumber,
  hideDescription,
  invalidZipCodes = [],
  invalidExpiryDates = [],
  ref,
}: AddCardFormProps) {
  const { log } = useTracking();
  const [isComplete, setComplete] = useState(false);
  const expiryField = useRef<FieldHandle>(null);

  const number = useTextInput(card?.name, validateHasValue);
  const nickname = useTextInput(card?.nickname, validateHasValue);
  const expiry = useTextInput(card?.expiry, (text) =>
    invalidExpiryDates.includes(text) ? 'This expiry date is not correct' : validateExpiry(text),
  );
  const zip = useTextInput(card?.zip, (text) => {
    if (invalidZipCodes.includes(text)) return 'This zip code is not valid';
    return card && !text ? 'Enter a zip code for your payment card.' : validateHasValue(text);
  });

  // biome-ignore lint/correctness/useExhaustiveDependencies: once, when the form first shows.
  useEffect(() => {
    if (card) zip.checkValidation();
    else log('visit_add_payment_screen');
  }, []);

  const isValid = card ? validateAllInputs([number, expiry, zip]) : isComplete && zip.value !== '';
  // biome-ignore lint/correctness/useExhaustiveDependencies: only a change is told.
  useEffect(() => {
    cardIsValid?.(isValid);
  }, [isValid]);

  useImperativeHandle(ref, () => ({
    async getToken() {
      const { token, error } = await createCardToken(zip.value);
      if (error) throw new SavoraError(error, 'Verification Failed');
      return { token, nickname: nickname.value };
    },
    getCardDetails: () => ({
      zipCode: zip.value,
      nickname: nickname.value,
      cardNumber: number.value,
      expiryDate: expiry.value,
    }),
    respondToError({ type }) {
      if (type === 'cc_expired') expiryField.current?.focus();
      return card !== undefined && (type === 'cc_expired' || type === 'cc_invalid_cvc');
    },
  }));

  function onCardComplete({ last4, complete, validCVC, validExpiryDate }: CardEntry) {
    number.onChangeValue(last4);
    setComplete(complete);
    if (complete) log('enter_credit_card_information');
    const isEmpty = !last4 && validCVC === 'Incomplete' && validExpiryDate === 'Incomplete';
    cardIsPartiallyFilled?.(complete || !isEmpty);
  }

  const fieldOf = ({ value, onChangeValue, invalid, validationError }: TextInputRecord) => ({
    value,
    onChangeValue,
    invalid,
    validationError,
    autoScrollRef: scrollRef,
  });
  const zipField = {
    ...fieldOf(zip),
    label: 'Zip Code',
    autoCapitalize: 'characters',
    autoCorrect: false,
  } as const;
  const nicknameField = (
    <FormTextField
      {...fieldOf(nickname)}
      label="Card Nickname (Optional)"
      maxLength={24}
      onEndEditing={() => log('enter_card_nickname')}
    />
  );

  if (!card)
    return (
      <View style={styles.form}>
        <NewCardBox onCardChange={onCardComplete} />
        <FormTextField {...zipField} onEndEditing={() => log('enter_zip_code')} />
        {nicknameField}
      </View>
    );

  return (
    <View style={styles.form}>
      {!hideCardNumber && (
        <FormTextField
          {...fieldOf(number)}
          label="Card Number"
          placeholder="0000 0000 0000 0000"
          editable={false}
          dimWhenDisabled={false}
        />
      )}
      <View style={styles.row}>
        <FormTextField
          {...fieldOf(expiry)}
          ref={expiryField}
          label="Expiration"
          placeholder="MM/YY"
          keyboardType="numeric"
          mask={EXPIRY_MASK}
          containerStyle={styles.half}
        />
        <FormTextField {...zipField} placeholder="00000" containerStyle={styles.half} />
      </View>
      {nicknameField}
      {!hideDescription && (
        <View>
          <Seperator mt={12} mb={14} />
          <InfoText color="placeholderColor" style={styles.description}>
            Your card will only be charged when you pay at a restaurant.
          </InfoText>
        </View>
      )}
    </View>
  );
}

/** The processor's own field: what is typed there never reaches the app. */
function NewCardBox({ onCardChange }: { onCardChange(entry: CardEntry): void }) {
  const theme = useTheme();
  const look = {
    backgroundColor: theme.textFieldBackgroundColor,
    textColor: theme.fontColor,
    textErrorColor: theme.red,
    placeholderColor: theme.placeholderColor,
    fontFamily: fonts.medium,
    fontSize: ResponsiveSize(16),
  };
  const borderColor = theme.type === 'light' ? theme.borderColor : look.backgroundColor;
  return (
    <ReplayMask style={[styles.cardBox, { backgroundColor: look.backgroundColor, borderColor }]}>
      <CardField look={look} onCardChange={onCardChange} />
    </ReplayMask>
  );
}

const styles = StyleSheet.create({
  form: { gap: 10 },
  row: { flexDirection: 'row', gap: 10 },
  half: { flexGrow: 1, width: 0 },
  description: { lineHeight: 19 },
  cardBox: { height: 60, margin: 1, borderWidth: 1, borderRadius: 10, overflow: 'hidden' },
});
