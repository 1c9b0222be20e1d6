import { StyleSheet, View } from 'react-native';
import type { PaymentMethod } from '@/store/records/user';
import { CrossIcon } from '@/ui/icons';
import type { ModalProps } from '@/ui/modals';
import { Modal } from '@/ui/modals/Modal';
import { useModalTitle } from '@/ui/modals/modalTitle';
import { Pager } from '@/ui/pager/Pager';
import type { PagerConfig } from '@/ui/pager/pagerTypes';
import { Touchable } from '@/ui/Touchable';
import { useTheme } from '@/ui/theme';
import { AddCardPage } from './AddCardPage';
import { AddCardSecurityPage } from './AddCardSecurityPage';
import { SkipCardScreen } from './SkipCardScreen';

export type AddCardParams = {
  /** The saved card to correct. Without it a new one is added. */
  card?: PaymentMethod;
  skippable?: boolean;
  onCardCreated?: (card: PaymentMethod) => void;
};

declare module '@/ui/modals' {
  interface ModalParams {
    AddCard: AddCardParams;
  }
}

const pages: PagerConfig<{ AddCard: object; Security: object; Skip: object }, AddCardParams> = {
  AddCard: { component: AddCardPage },
  Security: { component: AddCardSecurityPage },
  Skip: { component: SkipCardScreen },
};

export function AddCardModal({ card, skippable, onCardCreated, ...modal }: ModalProps<'AddCard'>) {
  const { separatorColor, tileAccent, fontColor } = useTheme();
  useModalTitle(`${card ? 'Update your' : 'Add a'} payment card`);
  return (
    <Modal {...modal} modalTopOffset={60} style={styles.sheet}>
      <View style={[styles.pill, { backgroundColor: separatorColor }]} />
      <Pager
        config={pages}
        pageProps={{ card, skippable, onCardCreated }}
        closePager={() => {
          modal.closeModal();
          modal.onClose();
        }}
      />
      {(card || !skippable) && (
        <Touchable
          accessibilityRole="button"
          accessibilityLabel="Close button"
          onPress={() => modal.closeModal()}
          style={[styles.close, { backgroundColor: tileAccent }]}
        >
          <CrossIcon width={14} height={14} fill={fontColor} />
        </Touchable>
      )}
    </Modal>
  );
}

const styles = StyleSheet.create({
  sheet: { borderTopLeftRadius: 30, borderTopRightRadius: 30 },
  pill: { alignSelf: 'center', width: 100, height: 8, marginVertical: 12, borderRadius: 4 },
  close: {
    position: 'absolute',
    top: 16,
    right: 16,
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 22,
  },
});
