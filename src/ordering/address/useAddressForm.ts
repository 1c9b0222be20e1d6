import { useState } from 'react';
import type { Address } from '@/store/records/user';
import { useTextInput } from '@/ui/fields/formInput';
import { addressLine2Validator } from './addressLine2Validator';
import { withoutCountry } from './addressSearch';
import type { AddressInput } from './useAddresses';

const leaveAtDoor = { label: 'Leave at door' };
export const deliveryMethods = [leaveAtDoor, { label: 'Meet at door' }, { label: 'Meet at car' }];

/** The fields of the edit page. Without an address, street, city, state and ZIP are typed by hand. */
export function useAddressForm(address?: Partial<Address>) {
  const street = useTextInput(withoutCountry(address?.label ?? ''));
  const addressLine2 = useTextInput(address?.addressLine2, addressLine2Validator);
  const city = useTextInput();
  const state = useTextInput();
  const zip = useTextInput();
  const nickname = useTextInput(address?.tag);
  const details = useTextInput(address?.deliveryInstructions);
  const [method, setMethod] = useState(
    deliveryMethods.find(({ label }) => label === address?.deliveryMethod) ?? leaveAtDoor,
  );
  const typedByHand = address ? [] : [street, city, state, zip];

  return {
    fields: { street, addressLine2, city, state, zip, nickname, details },
    method,
    setMethod,

    /** Marks what is missing. A faulty apartment line doesn't stop the save. */
    validateAddress() {
      const missing = typedByHand.filter(({ value }) => !value.trim());
      for (const field of missing) field.setValidationError('Required');
      return missing.length === 0;
    },

    toInput: (): AddressInput => ({
      tag: nickname.value,
      address: address ? street.value : typedByHand.map(({ value }) => value).join(', '),
      addressLine2: addressLine2.value,
      deliveryMethod: method.label,
      deliveryInstructions: details.value,
    }),
  };
}
