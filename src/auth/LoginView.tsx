import { useIsFocused } from '@react-navigation/native';
import { LinearGradient } from 'expo-linear-gradient';
import { type ComponentProps, useEffect, useRef, useState } from 'react';
import { Keyboard, Pressable, StatusBar, StyleSheet, View } from 'react-native';
import Animated, {
  type SharedValue,
  useAnimatedStyle,
  useDerivedValue,
  withTiming,
} from 'react-native-reanimated';
import { config } from '@/core/config';
import { useTracking } from '@/core/events/tracking';
import { Target } from '@/store/target';
import { useAppConfig } from '@/ui/appConfig';
import { Button, type ButtonHandle } from '@/ui/Button';
import { type FieldHandle, FormTextField } from '@/ui/FormTextField';
import { HyperLink } from '@/ui/HyperLink';
import { Image } from '@/ui/Image';
import { AppLogo } from '@/ui/icons';
import { ResponsiveSize } from '@/ui/responsive';
import { TextField } from '@/ui/TextField';
import { Touchable } from '@/ui/Touchable';
import { SCREEN_HEIGHT, useTheme } from '@/ui/theme';
import { useThemeType } from '@/ui/themeType';
import { InfoText, Label } from '@/ui/typography';
import { Agreement } from './Agreement';
import { CountrySelector, type CountrySelectorHandle } from './CountrySelector';
import { SUPPORTED_COUNTRIES } from './countries';
import { LoginSlider } from './LoginSlider';
import { LoginDescription, LoginHeading } from './loginText';
import { LOGIN_VIDEO } from './loginVideo';
import { useAnimatedKeyboard } from './useAnimatedKeyboard';
import type { PhoneAuthForm } from './usePhoneAuthForm';

type LoginViewProps = {
  form: PhoneAuthForm;
  submit: () => Promise<void>;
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
  const { tileColor, insets, statusBarStyle } = useTheme();
  const { log } = useTracking();
  const isShown = useIsFocused();
  const [hasOpenedPicker, setPickerOpened] = useState(false);
  const continueButton = useRef<ButtonHandle>(null);
  const phoneField = useRef<FieldHandle>(null);
  const picker = useRef<CountrySelectorHandle>(null);

  useEffect(() => {
    log('visit_app_sign_up_screen');
  }, [log]);

  const isFilledIn = hasOpenedPicker || phoneNumber.value !== '';
  const keyboard = useAnimatedKeyboard();
  const isExpanded = useDerivedValue(() => keyboard.isOpen.get() || isFilledIn, [isFilledIn]);
  const progress = useDerivedValue(() => withTiming(Number(isExpanded.get()), { duration: 340 }));

  const top = insets.top || 24;
  const stage = useAnimatedStyle(() => ({ flexGrow: 1 - progress.get() }));
  const growing = useAnimatedStyle(() => ({
    flexGrow: progress.get(),
    paddingTop: withTiming(isExpanded.get() ? top + ResponsiveSize(90) : 0, { duration: 300 }),
  }));

  const leaveFields = () => {
    Keyboard.dismiss();
    picker.current?.blur();
  };

  async function next() {
    if (!phoneNumber.valueRef.current) phoneField.current?.focus();
    if (showTermsCheckbox) log('click_continue_sign_up', { phone_number: form.fullNumber() });
    await submit();
  }

  function changeNumber(text: string) {
    const digits = text.replace(/\D/g, '').slice(-10);
    phoneNumber.onChangeValue(digits);
    if (showTermsCheckbox) {
      setTermsCheckboxVisibility(false);
      smsTerms.onChangeValue(false);
    }
    if (digits.length < 10) return;
    Keyboard.dismiss();
    // Once the form has been drawn with the whole number.
    setTimeout(() => continueButton.current?.press());
  }

  return (
    <View style={[styles.screen, { backgroundColor: tileColor }]}>
      {isShown && <StatusBar barStyle={isFilledIn ? statusBarStyle : 'light-content'} />}
      <Animated.View style={[styles.stage, stage]}>
        <Background progress={progress} />
      </Animated.View>
      <Animated.ScrollView
        keyboardShouldPersistTaps="handled"
        alwaysBounceVertical={false}
        style={[styles.form, { backgroundColor: tileColor }, growing]}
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
                  phoneNumber.onChangeValue('');
                }}
                onFocus={() => {
                  setTermsCheckboxVisibility(false);
                  setPickerOpened(true);
                }}
              />
            )}
            <FormTextField
              // What was typed for one country doesn't stay for the next.
              key={country.value.value}
              ref={phoneField}
              label="Mobile Phone Number"
              placeholder={country.value.value === 'NZL' ? '0000000000' : '(000) 000-0000'}
              field={numberInputs[country.value.value]}
              value={phoneNumber.value}
              onChangeValue={changeNumber}
              invalid={phoneNumber.invalid}
              validationError={phoneNumber.validationError}
              keyboardType="phone-pad"
              textContentType="telephoneNumber"
              autoComplete="tel"
              autoCapitalize="none"
              autoCorrect={false}
              returnKeyType="next"
              submitBehavior="submit"
              onSubmitEditing={next}
              containerStyle={styles.number}
            />
          </View>
          {showTermsCheckbox && <Consent {...smsTerms} />}
          <Button
            rounded
            label="Continue"
            buttonRef={continueButton}
            onPress={next}
            style={styles.button}
          />
        </Pressable>
      </Animated.ScrollView>
      <Logo progress={progress} top={top} openNetworkConfig={openNetworkConfig} />
    </View>
  );
}

type Progress = { progress: SharedValue<number> };

function Background({ progress }: Progress) {
  const fading = useAnimatedStyle(() => ({
    opacity: Math.max(0, 1 - progress.get() / FADED),
    display: progress.get() > 0.9 ? 'none' : 'flex',
  }));
  return (
    <Animated.View style={[styles.background, fading]}>
      {LOGIN_VIDEO.poster && (
        <Image source={LOGIN_VIDEO.poster} priority="high" style={styles.picture} />
      )}
      <LinearGradient
        colors={shades[useThemeType()]}
        locations={[0, 0.35, 0.55, 1]}
        style={styles.picture}
      />
      <LoginSlider style={[styles.picture, styles.promises]} />
    </Animated.View>
  );
}

/** The white lettering stays on the picture. The dark one comes in as the picture goes. */
function Logo({
  progress,
  top,
  openNetworkConfig,
}: Progress & { top: number; openNetworkConfig: () => void }) {
  const { type } = useTheme();
  const coming = useAnimatedStyle(() => ({ opacity: Math.min(1, progress.get() / FADED) }));
  const size = { width: 100, height: 100 };
  return (
    <Touchable
      accessible={false}
      disabled={!config.ENABLE_NETWORK_CONFIG}
      onPress={openNetworkConfig}
      style={[styles.logo, { top }]}
    >
      <AppLogo theme="dark" {...size} />
      {type === 'light' && (
        <Animated.View style={[StyleSheet.absoluteFill, coming]}>
          <AppLogo theme="light" {...size} />
        </Animated.View>
      )}
    </Touchable>
  );
}

type ConsentProps = { value?: boolean; onChangeValue: (agreed: boolean) => void };

function Consent({ value = false, onChangeValue }: ConsentProps) {
  const { links } = useAppConfig();
  return (
    <Agreement
      label="I agree to receive text messages from Savora"
      active={value}
      onChange={onChangeValue}
    >
      <View style={styles.terms}>
        <InfoText style={styles.smallPrint}>
          I agree to receive text messages from Savora, including marketing messages, at the phone
          number provided. Message frequency varies. Reply HELP for help or STOP to cancel. Message
          &amp; data rates may apply.
        </InfoText>
        <InfoText style={styles.smallPrint}>
          View Savora's <HyperLink label="Terms of Use" url={links.terms.value ?? ''} /> &amp;{' '}
          <HyperLink label="Privacy Policy" url={links.privacy.value ?? ''} />.
        </InfoText>
      </View>
    </Agreement>
  );
}

/** The input behind a country's prefix. One for each, since a new component would lose the focus. */
const numberInputs = Object.fromEntries(
  SUPPORTED_COUNTRIES.map(({ value, phoneNumberPrefix }) => [
    value,
    (input: ComponentProps<typeof TextField>) => (
      <>
        <Label style={styles.prefix}>{phoneNumberPrefix}</Label>
        <TextField {...input} />
      </>
    ),
  ]),
);

/** How far the form has grown when nothing is left of the picture. */
const FADED = 0.48;

/** Keeps the logo above and the words below legible. */
const shades = {
  light: [
    'rgba(66, 26, 8, 0.35)',
    'rgba(66, 26, 8, 0)',
    'rgba(66, 26, 8, 0)',
    'rgba(66, 26, 8, 0.9)',
  ],
  dark: [
    'rgba(20, 12, 24, 0.4)',
    'rgba(20, 12, 24, 0)',
    'rgba(20, 12, 24, 0)',
    'rgba(20, 12, 24, 0.9)',
  ],
} as const;

const SIDE = 24;
const CORNER = 24;

const styles = StyleSheet.create({
  screen: { flex: 1, overflow: 'hidden' },
  stage: { flexShrink: 1, flexBasis: 0 },
  background: { ...StyleSheet.absoluteFill, bottom: -CORNER },
  picture: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 0.8 * SCREEN_HEIGHT },
  promises: { bottom: CORNER },
  // Its round corners lie on the picture.
  form: {
    flexShrink: 1,
    flexBasis: 'auto',
    borderTopLeftRadius: CORNER,
    borderTopRightRadius: CORNER,
  },
  content: { paddingTop: 32, paddingHorizontal: SIDE },
  fields: { zIndex: 1, flexDirection: 'row', gap: 8, marginTop: 6 },
  number: { flex: 1 },
  prefix: { marginRight: 6, lineHeight: 20 },
  button: { alignSelf: 'flex-end', minWidth: 140, marginTop: 24 },
  logo: { position: 'absolute', left: SIDE },
  terms: { flex: 1, gap: 8 },
  smallPrint: { lineHeight: 20 },
});
