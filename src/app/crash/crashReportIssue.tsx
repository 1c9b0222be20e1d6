import { ScrollView, StyleSheet, View } from 'react-native';
import { selectPhotoFromGallery, takePhotoWithCamera } from '@/account/help/cameraPicker';
import { IssueNotes } from '@/account/help/IssueNotes';
import { IssueReportPhoto } from '@/account/help/IssueReportPhoto';
import { IssueType } from '@/account/help/issueTypes';
import { useReportIssue } from '@/account/help/reportIssueApi';
import type { PickerResult } from '@/platform/camera/photoPicker.types';
import { systemAlert } from '@/platform/system/systemAlert';
import { KeyboardAvoidButton } from '@/ui/buttons/KeyboardAvoidButton';
import { useAppConfig } from '@/ui/enterprises/appConfig';
import { closeOnDrag } from '@/ui/fields/keepFocus';
import { AboveKeyboard } from '@/ui/layout/AboveKeyboard';
import { ClosingHeader } from '@/ui/layout/ClosingHeader';
import { SafeAreaView } from '@/ui/layout/safeArea';
import { spacing, useTheme } from '@/ui/theme';

type Props = { goBack: () => void; resetError: () => void };

/** A support request from an app that has crashed. Its modals are gone, so the system's dialogs speak. */
export function ReportIssueScreen({ goBack, resetError }: Props) {
  const { backgroundColor, tileColor } = useTheme();
  const { links } = useAppConfig();
  const form = useReportIssue(IssueType.bug);

  const attach = (pick: () => Promise<PickerResult>) => () =>
    pick().then(
      ({ assets }) => form.setPhoto(assets[0]),
      () => {},
    );

  const choosePhoto = () =>
    systemAlert(
      'Attach a photo',
      "Do you want to take a photo or upload one from your phone's gallery?",
      [
        { text: 'Take photo', onPress: attach(takePhotoWithCamera) },
        { text: 'Select photo', onPress: attach(selectPhotoFromGallery) },
        { text: 'Cancel', style: 'cancel' },
      ],
    );

  async function submit() {
    const restart = [{ text: 'Restart App', onPress: resetError }];
    try {
      await form.onSubmit();
      systemAlert(
        'Help Requested',
        'Your ticket has been successfully sent to our customer service department, we will reach out soon',
        restart,
      );
    } catch {
      systemAlert(
        'Help Request',
        `Your ticket was not able to be sent to our customer service department, please email us at ${links.email.value ?? ''}`,
        restart,
      );
    }
  }

  return (
    <AboveKeyboard color={tileColor}>
      <SafeAreaView color={tileColor} showSeperator={false}>
        <View style={[styles.card, { backgroundColor }]}>
          <ScrollView
            keyboardDismissMode={closeOnDrag}
            keyboardShouldPersistTaps="handled"
            contentContainerStyle={styles.form}
          >
            <ClosingHeader title="Report an issue" onPress={() => goBack()} />
            <IssueNotes value={form.notes} onChangeValue={form.setNotes} />
            <IssueReportPhoto
              image={form.photo}
              onPress={choosePhoto}
              onRemove={() => form.setPhoto(undefined)}
            />
          </ScrollView>
        </View>
        <KeyboardAvoidButton
          label="Submit"
          visible={form.isValidReport}
          disabled={!form.isValidReport}
          loading={form.loading}
          onPress={submit}
        />
      </SafeAreaView>
    </AboveKeyboard>
  );
}

const styles = StyleSheet.create({
  card: { flex: 1, margin: spacing.screenPadding, borderRadius: 12, overflow: 'hidden' },
  form: { gap: 14, paddingTop: 16, paddingHorizontal: 30, paddingBottom: 100 },
});
