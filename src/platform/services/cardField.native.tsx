import { createToken, CardField as SdkCardField } from '@stripe/stripe-react-native';
import { StyleSheet } from 'react-native';
import type { CardFieldView, CreateCardToken, PartState } from './cardField.types';

/** Android calls a part "Unknown" until it has been typed in. */
const toState = (state: string): PartState =>
  state === 'Valid' || state === 'Invalid' ? state : 'Incomplete';

export const CardField: CardFieldView = ({ look, onCardChange }) => (
  <SdkCardField
    postalCodeEnabled={false}
    // iOS ignores a size that isn't a whole number.
    cardStyle={{ ...look, fontSize: Math.round(look.fontSize), borderWidth: 0 }}
    onCardChange={({ last4, complete, validExpiryDate, validCVC }) =>
      onCardChange({
        last4: last4 ?? '',
        complete,
        validExpiryDate: toState(validExpiryDate),
        validCVC: toState(validCVC),
      })
    }
    style={styles.field}
  />
);

export const createCardToken: CreateCardToken = async (postalCode) => {
  const { token, error } = await createToken({ type: 'Card', address: { postalCode } });
  return { token: token?.id, error: error?.message };
};

const styles = StyleSheet.create({ field: { flex: 1 } });
