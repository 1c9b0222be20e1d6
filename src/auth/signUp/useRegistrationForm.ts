import { useState } from 'react';
import { useTextInput, validateAllInputsInline } from '@/ui/fields/formInput';
import { validateBirthday, validateName, validatePassword } from '@/ui/fields/validators';
import { AuthTokenCache } from '../flow/AuthTokenCache';
import { useAuthActions } from '../flow/useAuthActions';

type Start = {
  firstName?: string;
  lastName?: string;
  /** "1990-04-30" */
  birthday?: string;
  email?: string;
};

/** Dates are typed in the order of the phone number's country. */
export const phoneCountry = () => AuthTokenCache.phone?.cc || 'US';

/** What a new member tells of themselves, on two screens. */
export function useRegistrationForm(start: Start = {}) {
  const { createUser } = useAuthActions();
  const firstName = useTextInput(start.firstName, validateName);
  const lastName = useTextInput(start.lastName, validateName);
  const birthday = useTextInput(
    start.birthday,
    (date) => !date || validateBirthday(date, phoneCountry()),
  );
  const password = useTextInput('', validatePassword);
  const passwordConfirm = useTextInput('', (repeated) => {
    const first = password.valueRef.current;
    if (!first || !repeated) return false;
    return first === repeated || 'Passwords do not match';
  });
  const [terms, setTerms] = useState(false);

  return {
    firstName,
    lastName,
    birthday,
    password,
    passwordConfirm,
    /** Known already. */
    email: start.email ?? '',
    terms: { value: terms, onChangeValue: setTerms },
    async submit() {
      if (!validateAllInputsInline([lastName, firstName, password, passwordConfirm, birthday]))
        throw new Error('Invalid fields');
      return createUser({
        password: password.valueRef.current,
        lastName: lastName.valueRef.current.trim(),
        firstName: firstName.valueRef.current.trim(),
        birthday: birthday.valueRef.current,
      });
    },
  };
}
