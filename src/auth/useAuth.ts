import { useEffect, useRef } from 'react';
import { sessionGuard } from '@/core/session';
import { patchUser, reloadUser, resetPassword } from '@/domain/member/currentUser';
import { changesToSend, formatBirthday } from '@/domain/member/profile';
import { useCountry } from '@/domain/member/useCountry';
import { userSelector, useSelector } from '@/domain/selectors';
import { store } from '@/store/store';
import { updateUser } from '@/store/userSlice';
import { useAppConfig } from '@/ui/enterprises/appConfig';
import { type TextInputRecord, useTextInput } from '@/ui/fields/formInput';
import {
  createEmailValidator,
  validateBirthday,
  validateGiftCode,
  validateHasValue,
  validateName,
  validatePhoneNumber,
} from '@/ui/fields/validators';
import { migrateLegacyUser } from './flow/migrateLegacyUser';
import { useAvatar } from './useAvatar';

/** The form of the member's own record, and all that can be done with it. */
export function useAuth({ giftCode }: { giftCode?: string } = {}) {
  const stored = useSelector(userSelector);
  const storedCountry = useCountry();
  const { avatar, setAvatar, updateAvatar, uploadPicked } = useAvatar();
  const { requiredEmailEnding, requiredEmailValidationError } = useAppConfig().login;

  const country = useTextInput(storedCountry, validateHasValue);
  const inCountry = () => country.valueRef.current || 'US';
  const email = useTextInput(
    stored.email,
    createEmailValidator(requiredEmailEnding, requiredEmailValidationError),
    { validateOnType: false },
  );
  const firstName = useTextInput(stored.firstName, validateName);
  const lastName = useTextInput(stored.lastName, validateName);
  const phoneNumber = useTextInput(
    stored.phoneNumber,
    (number) =>
      number !== '' &&
      (validatePhoneNumber(number, inCountry()) ||
        `Phone Number is not a valid ${inCountry()} format`),
  );
  // One on record is never refused: the member can't change it, and could save nothing else either.
  const birthday = useTextInput(
    '',
    (date) => date === '' || date === stored.birthday || validateBirthday(date, inCountry()),
  );
  const gift = useTextInput(giftCode, validateGiftCode);

  useStoredValue(country, storedCountry);
  useStoredValue(email, stored.email);
  useStoredValue(firstName, stored.firstName);
  useStoredValue(lastName, stored.lastName);
  useStoredValue(phoneNumber, stored.phoneNumber);

  // biome-ignore lint/correctness/useExhaustiveDependencies: another country has other numbers.
  useEffect(() => phoneNumber.onChangeValue(phoneNumber.valueRef.current), [country.value]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: only a new date is shown.
  useEffect(() => {
    if (stored.birthday)
      birthday.onChangeValue(stored.birthday, formatBirthday(stored.birthday, inCountry()));
  }, [stored.birthday, country.value]);

  return {
    email,
    firstName,
    lastName,
    country,
    phoneNumber,
    birthday,
    giftCode: gift,
    avatar,
    /** Shows a picture that `updateProfile` will upload. */
    setAvatar,
    updateAvatar,
    async updateProfile() {
      const isCurrent = sessionGuard();
      await uploadPicked();
      const entries = {
        firstName: firstName.valueRef.current,
        lastName: lastName.valueRef.current,
        country: country.valueRef.current,
        birthday: birthday.valueRef.current,
        phoneNumber: phoneNumber.valueRef.current,
      };
      if (!isCurrent()) return;
      const user = await patchUser({ user: changesToSend(entries, store.getState().user) });
      if (!isCurrent()) return;
      store.dispatch(
        updateUser({
          avatar: user.avatar,
          firstName: user.firstName,
          lastName: user.lastName,
          phoneNumber: user.phoneNumber,
          birthday: user.birthday,
          country: entries.country,
        }),
      );
    },
    reloadUser,
    resetPassword: () => resetPassword(email.valueRef.current),
    migrateLegacyUser,
  };
}

/**
 * A field that the member hasn't changed follows the store: else a save would send back an older
 * value than the stored one.
 */
function useStoredValue(field: TextInputRecord, stored = '') {
  const former = useRef(stored);
  // biome-ignore lint/correctness/useExhaustiveDependencies: only a new stored value is shown.
  useEffect(() => {
    const isUnchanged = field.valueRef.current === former.current;
    if (isUnchanged && stored !== former.current) field.onChangeValue(stored);
    former.current = stored;
  }, [stored]);
}
