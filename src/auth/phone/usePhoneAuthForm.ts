import { SavoraError } from '@/core/api/errors';
import { useRefState } from '@/core/hooks/useRefState';
import { useTextInput } from '@/ui/fields/formInput';
import { validatePhoneNumber } from '@/ui/fields/validators';
import { useAuthActions } from '../flow/useAuthActions';
import { SUPPORTED_COUNTRIES } from './countries';

export type PhoneAuthForm = ReturnType<typeof usePhoneAuthForm>;

/** The phone number with which every sign-in starts. */
export function usePhoneAuthForm() {
  const { loginWithPhone } = useAuthActions();
  const [country, setCountry, latestCountry] = useRefState(SUPPORTED_COUNTRIES[0]);
  const phoneNumber = useTextInput(
    '',
    // A "+" still waits for its country.
    (digits) => !digits.startsWith('+') && validatePhoneNumber(digits, latestCountry.current.value),
    { validateOnType: false },
  );
  const [smsTerms, setSmsTerms, latestTerms] = useRefState<boolean | undefined>(undefined);

  const fullNumber = () => latestCountry.current.phoneNumberPrefix + phoneNumber.valueRef.current;

  return {
    /** The national digits only. */
    phoneNumber,
    country: { value: country, onChangeValue: setCountry },
    /** Whether the member wants text messages. Absent until they have been asked. */
    smsTerms: { value: smsTerms, onChangeValue: setSmsTerms },
    /** The number as it is sent and logged. */
    fullNumber,
    submit() {
      if (phoneNumber.checkValidation())
        return loginWithPhone({
          cc: latestCountry.current.value,
          phoneNumber: fullNumber(),
          marketingOptIn: latestTerms.current,
        });
      phoneNumber.setValidationError('This phone number is invalid');
      throw new SavoraError('', '', 'invalid_phone_number');
    },
  };
}
