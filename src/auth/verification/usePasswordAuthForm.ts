import { SavoraError } from '@/core/api/errors';
import { useTextInput } from '@/ui/fields/formInput';
import type { AuthResponse } from '../flow/authResponse';
import { useAuthActions } from '../flow/useAuthActions';

const validExistingPassword = (password: string) =>
  password !== '' || 'Please enter your current password';

/** The password of an account that exists. */
export function usePasswordAuthForm() {
  const { loginWithPassword } = useAuthActions();
  const password = useTextInput('', validExistingPassword, { validateOnType: false });

  return {
    password,
    /** No answer: the field says what is wrong with the password. */
    async submit(): Promise<AuthResponse | undefined> {
      if (!password.checkValidation()) return undefined;
      try {
        return await loginWithPassword(password.valueRef.current);
      } catch (failure) {
        const { type, message } = SavoraError.fromUnknown(failure);
        if (type !== 'verify_incorrect_password') throw failure;
        password.setValidationError(message);
        return undefined;
      }
    },
  };
}
