import { useEffect, useState } from 'react';
import { NavigationRef } from '@/core/navigation';
import {
  UpdateCardCheckoutPage,
  type UpdateCardParams,
} from '@/funds/cards/addCard/UpdateCardCheckoutPage';
import { usePaymentMethods } from '@/funds/cards/usePaymentMethods';
import { useFeature } from '@/store/features';
import type { PaymentMethod } from '@/store/records/user';
import type { ModalProps } from '@/ui/modals';
import { Modal, ModalHeader } from '@/ui/modals/Modal';
import { Pager } from '@/ui/pager/Pager';
import type { PagerConfig, PagerHeaderProps, PagerPageProps } from '@/ui/pager/pagerTypes';
import { TopUpPage } from './TopUpPage';
import { belongsOnPurchaseScreen, type TopUpPages, type TopUpParams } from './topUpPages';

/** Sells prepaid credit: cash for the whole network, or the house account of one group. */
export function TopUpModal(props: ModalProps<'TopUp'>) {
  const { newPrepurchase } = useFeature();
  // A flag that arrives later takes nobody out of their purchase.
  const [redirects] = useState(newPrepurchase.active && belongsOnPurchaseScreen(props));
  const { closeModal } = props;

  useEffect(() => {
    if (!redirects) return;
    closeModal();
    NavigationRef.current?.navigate('CashMarketing');
  }, [redirects, closeModal]);

  return redirects ? null : <TopUpSheet {...props} />;
}

type Shared = TopUpParams & {
  closeModal: () => void;
  /** Makes a corrected card the one that pays. */
  onCorrected: (card: PaymentMethod) => void;
};

const config: PagerConfig<TopUpPages, Shared> = {
  TopUp: { title: 'Add Funds', component: TopUpPage },
  UpdateCard: { title: 'Update Card', component: UpdateCardPage },
};

function TopUpSheet({ modalRef, onClose, onlyUpdateCard, ...params }: ModalProps<'TopUp'>) {
  const { availableCards } = usePaymentMethods();
  const usualCard = availableCards.find(({ type, isDefault }) => isDefault && type !== 'Native');
  const [card, setCard] = useState(params.card ?? (onlyUpdateCard ? usualCard : undefined));

  return (
    <Modal testID="TopUpModal" modalRef={modalRef} onClose={onClose}>
      <Pager
        config={config}
        pages={onlyUpdateCard && card ? ['UpdateCard'] : ['TopUp', 'UpdateCard']}
        initialPage={card && 'UpdateCard'}
        header={TopUpHeader}
        pageProps={{ ...params, card, onCorrected: setCard }}
        closePager={params.closeModal}
      />
    </Modal>
  );
}

const TopUpHeader = ({ title, showBackButton, onBack, closeModal }: PagerHeaderProps & Shared) => (
  <ModalHeader {...{ title, showBackButton, onBack, closeModal }} />
);

type UpdateCardPageProps = Shared & PagerPageProps & Partial<UpdateCardParams>;

/** Above the page that sells, it leads back there. Alone, it leaves the rest to the opener. */
function UpdateCardPage({ card, onUpdate, onCorrected, ...page }: UpdateCardPageProps) {
  function backToPurchase(updated: PaymentMethod) {
    onCorrected(updated);
    page.goBack();
    onUpdate?.(updated, page.closeModal);
  }
  if (!card) return null;
  return (
    <UpdateCardCheckoutPage
      {...page}
      card={card}
      onUpdate={page.canGoBack ? backToPurchase : onUpdate}
    />
  );
}
