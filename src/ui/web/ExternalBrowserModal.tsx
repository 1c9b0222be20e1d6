import { StyleSheet, View } from 'react-native';
import { isWebAddress } from '@/core/links';
import type { ModalProps } from '../modals';
import { Modal, ModalHeader } from '../modals/Modal';
import { Label } from '../typography';
import { WebView } from './WebView';

declare module '@/ui/modals' {
  interface ModalParams {
    ExternalBrowser: { url: string; title?: string };
  }
}

/** One page of the web, with a title. */
export const ExternalBrowserModal = ({
  url,
  title = '',
  closeModal,
  ...sheet
}: ModalProps<'ExternalBrowser'>) => (
  <Modal {...sheet}>
    <ModalHeader title={title} closeModal={closeModal} />
    {isWebAddress(url) ? (
      <WebView
        accessibilityLabel={title || undefined}
        source={{ uri: url }}
        javaScriptEnabled
        injectedJavaScriptForMainFrameOnly={false}
        allowUniversalAccessFromFileURLs={false}
      />
    ) : (
      <View style={styles.refusal}>
        <Label center>This page can’t be opened here.</Label>
      </View>
    )}
  </Modal>
);

const styles = StyleSheet.create({
  refusal: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 16 },
});
