import { useFocusEffect } from '@react-navigation/native';
import { type RefObject, useCallback, useRef } from 'react';
import { Keyboard, ScrollView, StyleSheet } from 'react-native';
import { passwordField } from '@/auth/passwordField';
import { getCashBalance, getProjectAccounts } from '@/domain/storeHooks';
import type { DrawerRoutes, ScreenProps } from '@/shell/routes';
import { Button, type ButtonProps } from '@/ui/buttons/Button';
import { AppOTPInput, type OTPInputHandle } from '@/ui/fields/AppOTPInput';
import { FormTextField } from '@/ui/fields/FormTextField';
import type { TextInputRecord } from '@/ui/fields/formInput';
import { ChevronLeftIcon } from '@/ui/icons/arrows';
import { AlertIcon, CrossIcon } from '@/ui/icons/marks';
import { AboveKeyboard } from '@/ui/layout/AboveKeyboard';
import { ReplayMask } from '@/ui/ReplayMask';
import { Touchable } from '@/ui/Touchable';
import { spacing, useTheme } from '@/ui/theme';
import { ResponsiveSize } from '@/ui/theme/responsive';
import { BlockTitle, Heading, InfoText, Label } from '@/ui/typography';
import { useLogOut } from '../useLogOut';
import { deletionNotice } from './deletionNotice';
import {
  CODE_LENGTH,
  type DeletionForm,
  useDeleteVerificationForm,
} from './useDeleteVerificationForm';

export function DeleteAccountScreen({ navigation }: ScreenProps<DrawerRoutes, 'DeleteAccount'>) {
  const { tileColor, tileAccent, fontColor, insets } = useTheme();
  const form = useDeleteVerificationForm();
  const scroller = useRef<ScrollView>(null);
  return (
    <AboveKeyboard color={tileColor}>
      <Touchable
        accessibilityRole="button"
        accessibilityLabel="Close Delete Account screen"
        onPress={() => navigation.goBack()}
        style={[styles.header, { marginTop: insets.top, borderBottomColor: tileAccent }]}
      >
        <ChevronLeftIcon width={ResponsiveSize(9)} height={ResponsiveSize(15)} fill={fontColor} />
        <Heading style={styles.title}>Delete Account</Heading>
        <CrossIcon width={16} height={16} fill={fontColor} />
      </Touchable>
      <ScrollView
        ref={scroller}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.content}
      >
        {form.deleteToken ? (
          <CodeStep form={form} />
        ) : (
          <PasswordStep form={form} scroller={scroller} />
        )}
      </ScrollView>
    </AboveKeyboard>
  );
}

type PasswordStepProps = { form: DeletionForm; scroller: RefObject<ScrollView | null> };

function PasswordStep({ form: { password, verifyPassword }, scroller }: PasswordStepProps) {
  const { yellow } = useTheme();

  async function submit() {
    if (await verifyPassword()) Keyboard.dismiss();
  }

  return (
    <>
      <AlertIcon width={96} height={84} fill={yellow} style={styles.icon} />
      <BlockTitle accessibilityRole="header" center style={styles.question}>
        Please confirm your password to delete your account
      </BlockTitle>
      <Label center opacity={0.8} mt={12}>
        Deleting your account is permanent
      </Label>
      <Label mt={36} mb={12}>
        Enter your password to confirm
      </Label>
      <ReplayMask>
        <FormTextField
          {...passwordField}
          accessibilityLabel="Password"
          placeholder="Password"
          autoComplete="current-password"
          value={password.value}
          invalid={password.invalid}
          onChangeValue={password.onChangeValue}
          autoScrollRef={scroller}
        />
      </ReplayMask>
      <ErrorLine field={password} />
      <StepButton label="Delete Account" disabled={password.value === ''} onPress={submit} />
    </>
  );
}

const REFOCUS_DELAY = 800;

function CodeStep({
  form: { email, code, verifyCode, resendDeletionCode },
}: {
  form: DeletionForm;
}) {
  const theme = useTheme();
  const { logOut } = useLogOut();
  const balances = [getCashBalance(), ...getProjectAccounts().map(({ balance }) => balance)];
  const input = useRef<OTPInputHandle>(null);

  useFocusEffect(
    // The effect starts over whenever it is handed a new function.
    useCallback(() => {
      if (!code.invalid) return undefined;
      const timer = setTimeout(() => input.current?.focus(), REFOCUS_DELAY);
      return () => clearTimeout(timer);
    }, [code.invalid]),
  );

  async function submit() {
    if (await verifyCode()) logOut();
  }

  return (
    <>
      <BlockTitle accessibilityRole="header" style={styles.question}>
        Enter email confirmation code.
      </BlockTitle>
      <Label opacity={0.5} mt={10} mb={28}>
        Code emailed to {email}
      </Label>
      <AppOTPInput
        ref={input}
        numberOfDigits={CODE_LENGTH}
        autoFocus={false}
        otpBorder={code.invalid ? theme.red : theme.textFieldBackgroundColor}
        invalid={code.invalid}
        onTextChange={code.onChangeValue}
        onFilled={() => Keyboard.dismiss()}
      />
      <ErrorLine field={code} />
      <InfoText opacity={0.8} mt={24} style={styles.notice}>
        {deletionNotice(balances)}
      </InfoText>
      <StepButton
        label="Confirm Account Deletion"
        disabled={!code.isInputValid()}
        onPress={submit}
      />
      <Button
        label="Resend Deletion Code"
        color={theme.type === 'dark' ? 'midnight' : 'white'}
        onPress={resendDeletionCode}
        style={[styles.resend, { borderColor: theme.separatorColor }]}
      />
    </>
  );
}

const ErrorLine = ({ field }: { field: TextInputRecord }) =>
  field.invalid && (
    <InfoText role="alert" accessibilityLiveRegion="polite" color="red" mt={12}>
      {field.validationError}
    </InfoText>
  );

function StepButton(button: ButtonProps) {
  const { type, separatorColor } = useTheme();
  const grey = type === 'dark' ? 'midnightLight' : '#F7F7F7';
  const look = button.disabled && { color: grey, disabledOpacity: 1, textStyle: styles.faint };
  const borderColor = button.disabled ? separatorColor : 'transparent';
  return <Button {...button} {...look} style={[styles.button, { borderColor }]} />;
}

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.medium,
    minHeight: 64,
    paddingHorizontal: spacing.screenPadding,
    borderBottomWidth: 4,
    outlineOffset: -4,
  },
  title: { flex: 1 },
  content: { paddingTop: 32, paddingHorizontal: spacing.screenPadding, paddingBottom: 48 },
  icon: { alignSelf: 'center', marginBottom: 24 },
  question: { lineHeight: ResponsiveSize(30) },
  notice: { lineHeight: ResponsiveSize(20) },
  button: { marginTop: 24, borderWidth: 1 },
  faint: { opacity: 0.5 },
  resend: { marginTop: 12, borderWidth: 1 },
});
