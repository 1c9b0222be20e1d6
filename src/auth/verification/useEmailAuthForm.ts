import { useRef, useState } from 'react';
import { useAppConfig } from '@/ui/enterprises/appConfig';
import { useTextInput } from '@/ui/fields/formInput';
import { createEmailValidator } from '@/ui/fields/validators';
import type { AuthResponse } from '../flow/authResponse';
import { useAuthActions } from '../flow/useAuthActions';

/** The e-mail address of an account that exists or is to be made. */
export function useEmailAuthForm(knownEmail?: string) {
  const { initiateEmailVerification, loginWithPassword } = useAuthActions();
  const { requiredEmailEnding, requiredEmailValidationError } = useAppConfig().login;
  const email = useTextInput(
    knownEmail,
    createEmailValidator(requiredEmailEnding, requiredEmailValidationError),
    { validateOnType: false },
  );
  const hiddenPassword = useTextInput();
  const [loading, setLoading] = useState(false);
  const lastSubmitted = useRef<string>(undefined);

  /** Who lets the phone fill in both is asked for no password. */
  async function withPassword(response: AuthResponse): Promise<AuthResponse> {
    const password = hiddenPassword.valueRef.current;
    if (!password || response.action !== 'auth_prompt') return response;
    return loginWithPassword(password).catch(() => ({ ...response, password }));
  }

  return {
    email,
    /** Only the phone's password manager fills it in. */
    hiddenPassword,
    loading,
    async submit() {
      setLoading(true);
      try {
        const address = email.valueRef.current;
        // An address that looks odd to the backend counts once it is sent twice in a row.
        if (address !== lastSubmitted.current) lastSubmitted.current = undefined;
        const response = await initiateEmailVerification(address, Boolean(lastSubmitted.current));
        lastSubmitted.current = address;
        return await withPassword(response);
      } finally {
        setLoading(false);
      }
    },
  };
}
