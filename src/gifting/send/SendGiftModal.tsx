import { useEffect, useState } from 'react';
import { useTracking } from '@/core/events/tracking';
import {
  getAllBrandGroups,
  getAllBrands,
  getCashBalance,
  getWalletBrands,
  useSettings,
} from '@/domain/storeHooks';
import { UpdateCardCheckoutPage } from '@/funds/cards/addCard/UpdateCardCheckoutPage';
import type { ModalProps } from '@/ui/modals';
import { Modal, ModalHeader } from '@/ui/modals/Modal';
import { Pager } from '@/ui/pager/Pager';
import type { PagerConfig, PagerHeaderProps } from '@/ui/pager/pagerTypes';
import { useActiveGiftingCampaign } from '../promoTiles';
import { BalanceGiftPage } from './BalanceGiftPage';
import { GiftCreateForm } from './form/GiftCreateForm';
import { giftOpening } from './giftOpening';
import type { GiftCreateParams, GiftPages } from './giftPages';
import { PurchaseGiftPage } from './PurchaseGiftPage';

type Shared = GiftCreateParams & { giftCode?: string; closeModal: () => void };

const config: PagerConfig<GiftPages, Shared> = {
  BalanceGift: { title: 'Gift Savora', component: BalanceGiftPage },
  PurchaseGift: { title: 'Gift Savora', component: PurchaseGiftPage },
  GiftCreate: { title: '', component: GiftCreateForm },
  UpdateCard: { title: 'Update Card', component: UpdateCardCheckoutPage },
};

/** Every gift that a member sends: out of a balance, or newly bought. */
export function SendGiftModal({
  modalRef,
  onClose,
  closeModal,
  ...params
}: ModalProps<'SendGift'>) {
  const giver = {
    country: useSettings().country,
    brands: getAllBrands(),
    groups: getAllBrandGroups(),
    walletBrands: getWalletBrands(),
    cashBalance: getCashBalance(),
  };
  // The gift itself changes the balances that its pages were chosen by.
  const [{ pages, initialPage, preselection }] = useState(() => giftOpening(params, giver));
  usePurchaseVisit(preselection.initialGiftType === 'purchase');

  return (
    <Modal testID="GiftModal" modalRef={modalRef} onClose={onClose}>
      <Pager
        config={config}
        pages={pages}
        initialPage={initialPage}
        header={GiftHeader}
        pageProps={{ ...preselection, giftCode: params.giftCode, closeModal }}
        closePager={closeModal}
      />
    </Modal>
  );
}

function GiftHeader(header: PagerHeaderProps & Shared) {
  const { title, pages, showBackButton, onBack, closeModal } = header;
  const form: GiftCreateParams = { ...header, ...pages.at(-1)?.props };
  const formTitle = form.initialGiftType === 'purchase' ? 'Purchase a gift' : 'Gift your balance';
  return <ModalHeader title={title || formTitle} {...{ showBackButton, onBack, closeModal }} />;
}

function usePurchaseVisit(isPurchase: boolean) {
  const { log } = useTracking();
  const campaign_name = useActiveGiftingCampaign() || 'none';
  // biome-ignore lint/correctness/useExhaustiveDependencies: a modal opens once.
  useEffect(() => {
    if (isPurchase) log('visit_gift_purchase_screen', { campaign_name });
  }, []);
}
