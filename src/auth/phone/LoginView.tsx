/*
 * Draws the first sign-in screen as two parts that share its height: a picture with slides above,
 * a form with country and number below. One animated value, progress, goes to 1 when the keyboard
 * opens or the form is in use, and sizes and opacities follow it. Typed text goes through
 * changeNumber, which may switch the country and presses the button itself once the number is
 * whole. The button runs next, which calls the parent's submit.
 */
import { useIsFocused } from '@react-navigation/native';
import { type ComponentProps, createContext, useContext, useEffect, useRef, useState } from 'react';
import { Keyboard, Pressable, ScrollView, StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useDerivedValue, withTiming } from 'react-native-reanimated';
import { useTracking } from '@/core/events/tracking';
import { Target } from '@/store/target';
import type { ButtonHandle } from '@/ui/buttons/Button';
import { type FieldHandle, FormTextField } from '@/ui/fields/FormTextField';
import { TextField } from '@/ui/fields/TextField';
import { StatusBar } from '@/ui/StatusBar';
import { useTheme } from '@/ui/theme';
import { ResponsiveSize } from '@/ui/theme/responsive';
import { Label } from '@/ui/typography';
import { ContinueButton } from '../ContinueButton';
import { LoginDescription, LoginHeading } from '../loginText';
import { CountrySelector, type CountrySelectorHandle } from './CountrySelector';
import { isForeign, typedPhoneNumber } from './countries';
import { LoginBackground, LoginLogo, StatusBarGround } from './LoginBackground';
import { TextMessageConsent } from './TextMessageConsent';
import { useAnimatedKeyboard } from './useAnimatedKeyboard';
import type { PhoneAuthForm } from './usePhoneAuthForm';

type LoginViewProps = {
  form: PhoneAuthForm;
  submit: () => Promise<void>;
  /**
   * The parent turns it on when the server asks for consent. This view only turns it off, when the
   * number changes or the country list opens.
   */
  showTermsCheckbox: boolean;
  setTermsCheckboxVisibility: (visible: boolean) => void;
  openNetworkConfig: () => void;
};

/** A picture of what awaits the member, and the form below it, which grows once it is filled in. */
export function LoginView({
  form,
  submit,
  showTermsCheckbox,
  setTermsCheckboxVisibility,
  openNetworkConfig,
}: LoginViewProps) {
  const { phoneNumber, country, smsTerms } = form;
  const { tileColor, insets } = useTheme();
  const { log } = useTracking();
  const isShown = useIsFocused();
  // Never goes back to false, so the form stays large after the list has closed, even without a
  // number.
  const [hasOpenedPicker, setPickerOpened] = useState(false);
  const continueButton = useRef<ButtonHandle>(null);
  const phoneField = useRef<FieldHandle>(null);
  const picker = useRef<CountrySelectorHandle>(null);
  /** The form goes on by itself. */
  const isWhole = useRef(false);

  useEffect(() => {
    log('visit_app_sign_up_screen');
  }, [log]);

  // A number that came from a link counts as well.
  const isFilledIn = hasOpenedPicker || phoneNumber.value !== '';
  const keyboard = useAnimatedKeyboard();
  // isFilledIn is a plain value from the render and must be listed to be noticed. The keyboard's
  // state is a shared value, which Reanimated follows by itself.
  const isExpanded = useDerivedValue(() => keyboard.isOpen.get() || isFilledIn, [isFilledIn]);
  const progress = useDerivedValue(() => withTiming(Number(isExpanded.get()), { duration: 340 }));

  const top = insets.top || 24;
  // The two flexGrow values add up to 1 at every moment: at progress 0.25 the picture gets 0.75 of
  // the spare height and the form 0.25.
  const stage = useAnimatedStyle(() => ({ flexGrow: 1 - progress.get() }));
  // The padding at the top keeps the heading clear of the logo, which starts at top and is 100
  // high. With an inset of 47 it is at least 47 + 90 = 137, and the content adds 32 of its own.
  const growing = useAnimatedStyle(() => ({
    flexGrow: progress.get(),
    paddingTop: withTiming(isExpanded.get() ? top + Math.max(90, ResponsiveSize(90)) : 0, {
      duration: 300,
    }),
    paddingBottom: keyboard.height.get(),
  }));

  // The country list has no keyboard, so dismissing the keyboard wouldn't close it.
  const leaveFields = () => {
    Keyboard.dismiss();
    picker.current?.blur();
  };

  async function next() {
    // An empty number moves the focus to the field, but submit still runs.
    if (!phoneNumber.valueRef.current) phoneField.current?.focus();
    if (showTermsCheckbox) log('click_continue_sign_up', { phone_number: form.fullNumber() });
    // Compared again after the wait. isWhole is a ref for the same reason: next then sees what
    // changeNumber has set meanwhile, not what held when it was called.
    const sent = form.fullNumber();
    await submit();
    // A number that was corrected meanwhile found the button busy.
    if (isWhole.current && form.fullNumber() !== sent) pressContinue();
  }

  function changeNumber(text: string) {
    const { digits, country: owner } = typedPhoneNumber(text, country.value);
    // The text can belong to another country than the chosen one; the selector then follows the
    // number.
    if (owner !== country.value) country.onChangeValue(owner);
    phoneNumber.onChangeValue(digits);
    // A single character that yields no digits is let pass, since more may follow.
    if (isForeign(digits) || (text.length > 1 && !digits))
      phoneNumber.setValidationError('This phone number is invalid');
    // Consent was asked for the former number. The next submit finds out anew whether it is
    // needed.
    if (showTermsCheckbox) {
      setTermsCheckboxVisibility(false);
      smsTerms.onChangeValue(false);
    }
    // In New Zealand a number that begins with 0 can have one digit more.
    const canGrow = owner.value === 'NZL' && digits.startsWith('0');
    // "2125550101" is whole. "+212555010" has ten characters too, but its plus sign rules it out,
    // and "0200000000" in New Zealand waits for the member to press the button.
    isWhole.current = digits.length === 10 && !digits.startsWith('+') && !canGrow;
    if (!isWhole.current) return;
    // The form keeps its size without the keyboard, because the number is no longer empty.
    Keyboard.dismiss();
    pressContinue();
  }

  /** Once the form has been drawn with the whole number. */
  const pressContinue = () => setTimeout(() => continueButton.current?.press());

  return (
    <View style={[styles.screen, { backgroundColor: tileColor }]}>
      {isShown && <StatusBar barStyle="light-content" />}
      <Animated.View style={[styles.stage, stage]}>
        <LoginBackground progress={progress} overlap={CORNER} />
      </Animated.View>
      <Animated.View style={[styles.form, { backgroundColor: tileColor }, growing]}>
        <ScrollView
          keyboardShouldPersistTaps="handled"
          alwaysBounceVertical={false}
          contentContainerStyle={styles.filled}
        >
          <Pressable
            accessible={false}
            tabIndex={-1}
            onPress={leaveFields}
            style={[styles.content, { paddingBottom: insets.bottom || 24 }]}
          >
            <LoginHeading>
              {Target.select({ tolvo: 'Let’s get started', default: 'Sign in or sign up' })}
            </LoginHeading>
            <LoginDescription>Enter your phone number to get started.</LoginDescription>
            <View style={styles.fields}>
              {Target.current !== 'tolvo' && (
                <CountrySelector
                  ref={picker}
                  value={country.value.value}
                  onChange={(chosen) => {
                    country.onChangeValue(chosen);
                    // The old number was typed for the former country. Clearing it through
                    // changeNumber also takes away the consent and resets isWhole.
                    changeNumber('');
                  }}
                  onFocus={() => {
                    // Opening the list brings up no keyboard, so the form has to be told to grow.
                    setTermsCheckboxVisibility(false);
                    setPickerOpened(true);
                  }}
                />
              )}
              <Prefix value={country.value.phoneNumberPrefix}>
                <FormTextField
                  ref={phoneField}
                  label="Mobile Phone Number"
                  placeholder={country.value.value === 'NZL' ? '0000000000' : '(000) 000-0000'}
                  field={NumberInput}
                  {...phoneNumber}
                  onChangeValue={changeNumber}
                  keyboardType="phone-pad"
                  textContentType="telephoneNumber"
                  autoComplete="tel"
                  autoCapitalize="none"
                  autoCorrect={false}
                  returnKeyType="next"
                  submitBehavior="submit"
                  onSubmitEditing={() => continueButton.current?.press()}
                  containerStyle={styles.number}
                />
              </Prefix>
            </View>
            {showTermsCheckbox && <TextMessageConsent {...smsTerms} />}
            <ContinueButton buttonRef={continueButton} onPress={next} />
          </Pressable>
        </ScrollView>
      </Animated.View>
      <StatusBarGround progress={progress} />
      <LoginLogo progress={progress} top={top} openNetworkConfig={openNetworkConfig} />
    </View>
  );
}

/**
 * FormTextField takes its input as a component, so the prefix reaches it by context. Building
 * NumberInput inside LoginView instead would make a new component type on each render, and the
 * field would be remounted and lose its focus.
 */
const Prefix = createContext('');

/** The input behind the country's prefix, which makes way for one that is typed. */
const NumberInput = (input: ComponentProps<typeof TextField>) => {
  const prefix = useContext(Prefix);
  return (
    <>
      {!input.value?.startsWith('+') && <Label style={styles.prefix}>{prefix}</Label>}
      <TextField {...input} />
    </>
  );
};

/**
 * Radius of the form's upper corners and also how far the picture reaches under them. Were the
 * picture shorter, the screen's background would show in the corners.
 */
const CORNER = 24;

/**
 * The form's basis is its content and the stage's is 0: at progress 0 the form is as high as it
 * needs and the picture gets the rest, at progress 1 nothing is left for the picture. The zIndex
 * of fields lets the open country list cover what comes after it.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, overflow: 'hidden' },
  stage: { flexShrink: 1, flexBasis: 0 },
  form: {
    flexShrink: 1,
    flexBasis: 'auto',
    borderTopLeftRadius: CORNER,
    borderTopRightRadius: CORNER,
  },
  filled: { flexGrow: 1 },
  content: { flexGrow: 1, paddingTop: 32, paddingHorizontal: 24 },
  // The fields' borders have a point of their own around them.
  fields: { zIndex: 1, flexDirection: 'row', gap: 8, marginTop: 6, marginHorizontal: -1 },
  number: { flex: 1 },
  prefix: { marginRight: 6, lineHeight: 20 },
});
