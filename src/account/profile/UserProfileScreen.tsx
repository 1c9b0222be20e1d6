import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAuth } from '@/auth/useAuth';
import { afterInteractions } from '@/core/async';
import { hexWithOpacity } from '@/core/colors';
import { reloadUser } from '@/domain/member/currentUser';
import { isNewBirthday } from '@/domain/member/profile';
import { useUser } from '@/domain/member/useUser';
import type { AccountRoutes, ScreenProps } from '@/shell/routes';
import { useAlert } from '@/ui/alert/useAlert';
import { KeyboardAvoidButton } from '@/ui/buttons/KeyboardAvoidButton';
import { DateInputField } from '@/ui/dates/DateInputField';
import { FormTextField } from '@/ui/fields/FormTextField';
import { type TextInputRecord, validateAllInputs } from '@/ui/fields/formInput';
import { BackIcon } from '@/ui/icons/arrows';
import { WarningTriangle } from '@/ui/icons/marks';
import { LockIcon } from '@/ui/icons/things';
import { AboveKeyboard } from '@/ui/layout/AboveKeyboard';
import { ScrollingSafeArea, type ScrollView } from '@/ui/layout/safeArea';
import { Touchable } from '@/ui/Touchable';
import { spacing, useTheme } from '@/ui/theme';
import { BlockTitle } from '@/ui/typography';
import { IssueType } from '../help/issueTypes';
import { AvatarSquare } from './AvatarSquare';
import { useAvatarPicker } from './useAvatarPicker';

export function UserProfileScreen({ navigation }: ScreenProps<AccountRoutes, 'Profile'>) {
  const { fontColor, tileColor, tileAccent, black } = useTheme();
  const { alert, withError } = useAlert();
  const user = useUser();
  const form = useAuth();
  const { firstName, lastName, email, phoneNumber, birthday, country } = form;
  const pickAvatar = useAvatarPicker(form.updateAvatar);
  const scroller = useRef<ScrollView>(null);
  const isSaving = useRef(false);

  useEffect(() => {
    reloadUser();
  }, []);

  async function save() {
    if (isSaving.current) return;
    isSaving.current = true;
    const movesCountry = country.value !== user?.country;
    try {
      await form.updateProfile();
    } catch (failure) {
      isSaving.current = false;
      withError(failure);
      return;
    }
    if (!navigation.isFocused()) isSaving.current = false;
    else if (movesCountry) navigation.replace('Loading', {});
    else navigation.goBack();
  }

  const confirmBirthday = () =>
    alert(
      'Confirm your birthday',
      `Please ensure your birthday is correct, this can only be changed by support once you save it. \n\n${birthday.maskedValue}`,
      {
        icon: warning,
        actions: [
          {
            text: 'Save',
            style: 'normal',
            onPress: ({ closeModal }) => save().then(() => afterInteractions(closeModal)),
          },
          { text: 'Cancel', style: 'cancel' },
        ],
      },
    );

  const explainEmail = () =>
    alert(
      'Change email address?',
      'If you need to edit your email address please contact support. This is to ensure your account remains secure.',
      {
        icon: warning,
        actions: [
          {
            text: 'Contact Support',
            style: 'normal',
            onPress({ closeModal }) {
              navigation.navigate('HelpCenter', {
                screen: 'ReportIssue',
                params: { issue: IssueType.other },
              });
              afterInteractions(closeModal);
            },
          },
          { text: 'Nevermind', style: 'cancel' },
        ],
      },
    );

  // A date that the field refuses leaves the former one as its value.
  const canSave = validateAllInputs([firstName, lastName, email, birthday]) && !birthday.invalid;
  const showing = (field: TextInputRecord) => ({
    value: field.maskedValue,
    invalid: field.invalid,
    validationError: field.validationError,
    onChangeValue: field.onChangeValue,
    autoScrollRef: scroller,
  });

  return (
    <AboveKeyboard>
      <ScrollingSafeArea
        ref={scroller}
        keyboardShouldPersistTaps="handled"
        containerStyle={{ backgroundColor: tileColor }}
      >
        <View style={styles.form}>
          <Touchable
            accessibilityRole="button"
            accessibilityLabel="Update Profile, back"
            onPress={() => navigation.goBack()}
            style={styles.header}
          >
            <BackIcon fill={fontColor} />
            <BlockTitle>Update Profile</BlockTitle>
          </Touchable>
          <View style={styles.member}>
            <AvatarSquare
              avatar={form.avatar}
              stripColor={hexWithOpacity(black, 0.2)}
              onPress={pickAvatar}
              style={[styles.avatar, { backgroundColor: tileAccent }]}
            />
            <View style={styles.names}>
              <FormTextField label="First Name" autoComplete="given-name" {...showing(firstName)} />
              <FormTextField label="Last Name" autoComplete="family-name" {...showing(lastName)} />
            </View>
          </View>
          <FormTextField label="Email" value={email.value} onPress={explainEmail} {...locked} />
          <FormTextField
            label="Phone Number"
            keyboardType="phone-pad"
            autoComplete="tel"
            {...showing(phoneNumber)}
          />
          <DateInputField
            label="Birthday"
            country={country.value || 'US'}
            disableFutureDates
            setValidationError={birthday.setValidationError}
            {...showing(birthday)}
            {...(user?.birthday && locked)}
          />
        </View>
      </ScrollingSafeArea>
      <KeyboardAvoidButton
        label="Save"
        visible={canSave}
        onPress={() => (isNewBirthday(birthday.value, user ?? {}) ? confirmBirthday() : save())}
      />
    </AboveKeyboard>
  );
}

const warning = <WarningTriangle width={70} height={54} />;

const locked = { editable: false, dimWhenDisabled: false, rightIcon: LockIcon };

const GAP = 14;

const styles = StyleSheet.create({
  form: { gap: GAP, paddingTop: 12, paddingHorizontal: spacing.screenPadding, paddingBottom: 140 },
  header: { flexDirection: 'row', alignItems: 'center', gap: spacing.small, minHeight: 48 },
  member: { flexDirection: 'row', alignItems: 'flex-start', gap: GAP },
  // As high as the two fields beside it.
  avatar: { width: 2 * 64 + GAP },
  names: { flex: 1, gap: GAP },
});
