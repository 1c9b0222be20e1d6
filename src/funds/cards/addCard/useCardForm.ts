import { useRef, useState } from 'react';
import type { ScrollView } from 'react-native';
import { SavoraError } from '@/core/api/errors';
import type { PaymentMethod } from '@/store/records/user';
import { usePaymentMethods } from '../usePaymentMethods';
import type { AddCardFormHandle } from './AddCardForm';

/** What a page needs to hold an `AddCardForm`, and to save what is typed in it. */
export function useCardForm() {
  const form = useRef<AddCardFormHandle>(null);
  const scrollRef = useRef<ScrollView>(null);
  const [isValid, cardIsValid] = useState(false);
  const { loading, addCreditCard, updateCard } = usePaymentMethods();

  return {
    formProps: { ref: form, scrollRef, cardIsValid },
    isValid,
    loading,

    async saveNewCard(isDefault = false) {
      const { token, nickname } = (await form.current?.getToken()) ?? {};
      if (!token) throw new SavoraError('Unexpected error, could not add a card right now');
      return addCreditCard(token, nickname, isDefault);
    },

    /** Gives nothing when the card was changed, but can't be read back. */
    async saveChanges({ id }: PaymentMethod) {
      const details = form.current?.getCardDetails();
      if (!details) throw new SavoraError('Something went wrong');
      return updateCard(id, details.zipCode, details.expiryDate, details.nickname);
    },
  };
}
