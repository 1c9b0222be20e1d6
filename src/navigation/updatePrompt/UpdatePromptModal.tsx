import { StyleSheet, View } from 'react-native';
import { AppIllustration } from '@/illustrations/App';
import type { AlertContext } from '@/ui/alert/alertConfig';
import { useAlert } from '@/ui/alert/useAlert';
import { Button } from '@/ui/buttons/Button';
import { useAppConfig } from '@/ui/enterprises/appConfig';
import type { ModalProps } from '@/ui/modals';
import { Modal } from '@/ui/modals/Modal';
import { useModalTitle } from '@/ui/modals/modalTitle';
import { Touchable } from '@/ui/Touchable';
import { fonts, SCREEN_HEIGHT, SCREEN_WIDTH, spacing, useTheme } from '@/ui/theme';
import { Heading, Label, Title } from '@/ui/typography';
import { useBackPress } from '@/ui/useBackPress';
import { BigBlob } from './BigBlob';
import { updateMessageFor } from './updateMessage';
import { useAppUpdate } from './useAppUpdate';

declare module '@/ui/modals' {
  interface ModalParams {
    /** Called when the member puts the update off. */
    UpdatePrompt: { onDismiss?: () => void };
  }
}

const title = "Looks like we're out of date!";

/** Sends the member to the store. Only an optional update can wait. */
export function UpdatePromptModal({ onDismiss, ...modal }: ModalProps<'UpdatePrompt'>) {
  const { type, backgroundColor, tileColor } = useTheme();
  const { branding, appStore } = useAppConfig();
  const { info, dismissUpdate } = useAppUpdate();
  const { alert } = useAlert();
  useModalTitle(title);

  function putOff() {
    modal.closeModal();
    onDismiss?.();
    dismissUpdate();
  }

  async function openStore() {
    try {
      await appStore.open();
    } catch {
      alert(
        'Search the App Store',
        `Please open the App Store to check for app updates, or search for "${branding.appName}" to update to the latest version.`,
        { status: 'success', actions: [{ text: 'Done', style: 'normal', onPress: giveUp }] },
      );
    }
  }

  // Only now: a link that has waited would close the alert before it was read.
  function giveUp(read: AlertContext) {
    read.closeModal();
    if (!info.required) putOff();
  }

  useBackPress(() => {
    if (!info.required) putOff();
    return true;
  });

  return (
    <Modal {...modal} testID="UpdatePromptModal" disableDismissGestures>
      <View style={[styles.page, { backgroundColor }]}>
        <BigBlob
          width={1.2 * SCREEN_WIDTH}
          height={1.2 * SCREEN_HEIGHT}
          fill={tileColor}
          style={styles.blob}
        />
        <AppIllustration
          type={type}
          width={0.45 * SCREEN_WIDTH}
          height={0.45 * SCREEN_WIDTH}
          style={styles.picture}
        />
        <Title center accessibilityRole="header">
          {title}
        </Title>
        <Heading center style={styles.message}>
          {updateMessageFor(branding.appName, info.updateMessage)}
        </Heading>
        <Button rounded label="Update to latest app" onPress={openStore} />
        {!info.required && (
          <Touchable accessibilityRole="button" onPress={putOff} style={styles.later}>
            <Label>{"I'll update later"}</Label>
          </Touchable>
        )}
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  page: {
    flex: 1,
    alignItems: 'center',
    paddingTop: 0.3 * SCREEN_HEIGHT,
    paddingHorizontal: spacing.screenPadding,
    overflow: 'hidden',
  },
  blob: { position: 'absolute', top: '-15%', left: '-5%' },
  // Without a position of its own a browser draws it below the blob.
  picture: { position: 'relative', marginBottom: 40 },
  message: { marginTop: 16, marginBottom: 32, fontFamily: fonts.medium, lineHeight: 24 },
  later: { marginTop: 8, padding: 16 },
});
