import { DateTime } from 'luxon';
import { useEffect, useRef } from 'react';
import { Keyboard, type ScrollView, StyleSheet, View } from 'react-native';
import { useTracking } from '@/core/events/tracking';
import { useCache } from '@/core/keyValueStores';
import { REGISTER_FORM_KEY } from '@/domain/member/clearUserData';
import type { AuthRoutes, ScreenProps } from '@/shell/routes';
import { DateInputField } from '@/ui/dates/DateInputField';
import { type FieldHandle, FormTextField } from '@/ui/fields/FormTextField';
import { validateAllInputs } from '@/ui/fields/formInput';
import { AuthScreen } from '../AuthScreen';
import { ContinueButton } from '../ContinueButton';
import { useAuthNavigation } from '../flow/useAuthNavigation';
import { LoginDescription, LoginHeading } from '../loginText';
import { phoneCountry, useRegistrationForm } from './useRegistrationForm';

/** The first half of a sign-up. What is entered here outlives the app's closing. */
export function RegisterScreen({ route }: ScreenProps<AuthRoutes, 'Register'>) {
  const { navigate, goBack } = useAuthNavigation();
  const { log } = useTracking();
  const { firstName, lastName, birthday } = useRegistrationForm(route.params);
  const entries = useKeptEntries({ firstName, lastName, birthday });
  const scroll = useRef<ScrollView>(null);
  const lastNameField = useRef<FieldHandle>(null);
  const birthdayField = useRef<FieldHandle>(null);

  function leave() {
    log('click_sign_up_back_button');
    Keyboard.dismiss();
    entries.forget();
    setTimeout(goBack, 200);
  }

  function next() {
    Keyboard.dismiss();
    navigate('PasswordCreate', {
      firstName: firstName.value,
      lastName: lastName.value,
      birthday: birthday.value,
    });
  }

  // A date that the field refuses leaves the former one as its value.
  const isReady = validateAllInputs([firstName, lastName, birthday]) && !birthday.invalid;
  const chained = {
    autoScrollRef: scroll,
    autoScrollOffset: 150,
    returnKeyType: 'next',
    submitBehavior: 'submit',
  } as const;
  return (
    <AuthScreen onBack={leave} scrollRef={scroll}>
      <LoginHeading>Looks like you’re new!</LoginHeading>
      <LoginDescription>Fill in your details to start.</LoginDescription>
      <View style={styles.names}>
        <FormTextField
          {...chained}
          autoFocus
          label="First Name"
          {...firstName}
          textContentType="givenName"
          autoComplete="given-name"
          onSubmitEditing={() => lastNameField.current?.focus()}
          onEndEditing={() =>
            log('enter_sign_up_first_name', { first_name: firstName.valueRef.current })
          }
          containerStyle={styles.name}
        />
        <FormTextField
          {...chained}
          ref={lastNameField}
          label="Last Name"
          {...lastName}
          textContentType="familyName"
          autoComplete="family-name"
          onSubmitEditing={() => birthdayField.current?.focus()}
          onEndEditing={() =>
            log('enter_sign_up_last_name', { last_name: lastName.valueRef.current })
          }
          containerStyle={styles.name}
        />
      </View>
      <DateInputField
        {...chained}
        ref={birthdayField}
        label="Birthday (Optional)"
        country={phoneCountry()}
        disableFutureDates
        {...birthday}
        value={birthday.maskedValue}
        onSubmitEditing={isReady ? next : Keyboard.dismiss}
      />
      <ContinueButton disabled={!isReady} onPress={next} />
    </AuthScreen>
  );
}

type Form = Pick<ReturnType<typeof useRegistrationForm>, 'firstName' | 'lastName' | 'birthday'>;

/** Fills the form with what was entered before, and keeps each change. */
function useKeptEntries({ firstName, lastName, birthday }: Form) {
  const cache = useCache(REGISTER_FORM_KEY, {
    firstName: firstName.value,
    lastName: lastName.value,
    birthday: birthday.value,
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: once, as the screen opens.
  useEffect(() => {
    cache.get().then((kept) => {
      if (!kept?.firstName) return;
      firstName.onChangeValue(kept.firstName);
      lastName.onChangeValue(kept.lastName);
      const day = DateTime.fromISO(kept.birthday);
      if (kept.birthday.length === 10 && day.isValid)
        birthday.onChangeValue(
          kept.birthday,
          day.toFormat(phoneCountry() === 'US' ? 'MM/dd/yyyy' : 'dd/MM/yyyy'),
        );
    });
  }, []);
  return {
    forget() {
      cache.unsubscribe();
      cache.clear();
    },
  };
}

const styles = StyleSheet.create({
  names: { flexDirection: 'row', justifyContent: 'space-between', marginVertical: 10 },
  name: { width: '48%' },
});
