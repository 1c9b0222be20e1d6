import { StyleSheet, View } from 'react-native';
import { useDebounce } from '@/core/hooks/useDebounce';
import { getBrandGroup, getBrandsTimestamp } from '@/domain/storeHooks';
import { openRestaurantPage } from '@/shell/openRestaurantPage';
import { KeyboardAvoidButton } from '@/ui/buttons/KeyboardAvoidButton';
import type { ModalProps } from '@/ui/modals';
import { Modal } from '@/ui/modals/Modal';
import { useModalTitle } from '@/ui/modals/modalTitle';
import type { RedeemedGift } from '../redeemedGift';
import { GiftRevealPage } from './GiftRevealPage';

declare module '@/ui/modals' {
  interface ModalParams {
    GiftRedeemSuccess: { gift: RedeemedGift };
  }
}

/** Reveals a claimed gift, and leads to where it can be spent. */
export function GiftRedeemSuccessModal({ gift, ...modal }: ModalProps<'GiftRedeemSuccess'>) {
  const group = getBrandGroup(gift.groupId);
  // On a new phone a link may be claimed before the catalog is there. The page waits for it.
  const isCatalogDue = getBrandsTimestamp() === 0 && gift.account !== 'cash';
  useModalTitle('Your gift');

  // A second press while the sheet closes would stack the page twice.
  const goOn = useDebounce(() => {
    if (group || isCatalogDue) openRestaurantPage({ groupId: gift.groupId });
    modal.closeModal();
  }, 1000);

  return (
    <Modal {...modal}>
      <View style={styles.content}>
        <GiftRevealPage gift={gift} />
      </View>
      <KeyboardAvoidButton visible label="Continue" onPress={() => goOn()} />
    </Modal>
  );
}

const styles = StyleSheet.create({
  content: {
    flex: 1,
    paddingBottom: 100,
    borderRadius: 12,
    overflow: 'hidden',
    backgroundColor: 'white',
  },
});
