import { createContext, useContext, useEffect, useState } from 'react';
import { afterInteractions } from '@/core/async';
import { recordEvent } from '@/core/events/record';
import { TrackingContextProvider, useTracking } from '@/core/events/tracking';
import { heartbeat } from '@/domain/heartbeat';
import type { ErrorRecord } from '@/payment/bill/operationStatus';
import { checkoutSession, useCheckoutSession } from '@/payment/transaction/checkoutSession';
import { firstPage, pagePlan } from '@/payment/transaction/pagePlan';
import type { PaySharedProps } from '@/payment/transaction/payPages';
import type { CheckoutTransaction } from '@/payment/transaction/useTransaction';
import { useAppDispatch } from '@/store/store';
import { useAlert } from '@/ui/alert/useAlert';
import { LoveIcon } from '@/ui/icons';
import type { ModalProps } from '@/ui/modals';
import { MODAL_ANIMATION_DURATION, ModalHeader } from '@/ui/modals/Modal';
import { Pager } from '@/ui/pager/Pager';
import type { PagerHeaderProps } from '@/ui/pager/pagerTypes';
import { CHECKOUT_PAGER_CONFIG } from './checkoutPagerConfig';
import { useOpenedCheckout } from './useOpenedCheckout';

/** The pages of one checkout, under one header. */
export function PayModalPager(props: ModalProps<'Pay'>) {
  const { orderOnly, openTab, updateCardForTab, closeModal } = props;
  const { data: session, setActivePage } = useCheckoutSession(props.idempotencyKey);
  const { transaction, opening } = useOpenedCheckout(props, session?.config);
  const [pageTitle, setPageTitle] = useState<string | null>(null);
  const [fullScreen, setFullScreen] = useState(false);

  const pages = pagePlan(transaction, opening);
  // A resumed review tells of its failed payment itself. Without one, nobody else would.
  const [resumesReview] = useState(session !== undefined && pages.includes(session.currentPage));
  useFailedPaymentAlert(resumesReview ? undefined : props.asyncRedemptionError);
  useSettledAlert(transaction.closed);
  useOpeningReport(transaction, orderOnly);

  return (
    <TrackingContextProvider params={{ project_location_id: transaction.location?.id }}>
      <HeaderContext value={{ pageTitle, fullScreen, hideBackButton: props.hideBackButton }}>
        <Pager
          config={CHECKOUT_PAGER_CONFIG}
          pages={pages}
          initialPage={firstPage(transaction, opening, session?.currentPage)}
          header={PayHeader}
          pageProps={{
            transaction,
            ticketCode: opening.ticketCode,
            tableNumber: opening.tableNumber,
            orderOnly,
            openTab,
            updateCardForTab,
            asyncRedemptionError: resumesReview ? props.asyncRedemptionError : undefined,
            setPageTitle,
            closeModal,
          }}
          closePager={closeModal}
          onEndReached={() => {}}
          onPageChange={setActivePage}
          setFullScreen={setFullScreen}
          disableAnimations
          disableGestures
        />
      </HeaderContext>
    </TrackingContextProvider>
  );
}

type HeaderState = { pageTitle?: string | null; fullScreen?: boolean; hideBackButton?: boolean };

const HeaderContext = createContext<HeaderState>({});

function PayHeader({ onBack, closeModal, ...page }: PagerHeaderProps & PaySharedProps) {
  const header = useContext(HeaderContext);
  const { log } = useTracking();
  return (
    <ModalHeader
      title={header.pageTitle || page.title}
      fullScreen={header.fullScreen}
      showBackButton={page.showBackButton && !header.hideBackButton}
      hideCloseButton={page.hideCloseButton}
      closeModal={closeModal}
      onBack={() => {
        log('click_payment_back_button');
        onBack();
      }}
    />
  );
}

function useOpeningReport({ group, brand, location }: CheckoutTransaction, orderOnly?: boolean) {
  const dispatch = useAppDispatch();
  // biome-ignore lint/correctness/useExhaustiveDependencies: it tells how the modal opened.
  useEffect(() => {
    function report() {
      dispatch(heartbeat());
      recordEvent(orderOnly ? 'order_modal_open' : 'checkout_modal_open', {
        groupName: group?.name,
        brandName: brand?.name,
        locationName: location?.name,
      });
    }
    const timer = setTimeout(() => afterInteractions(report), MODAL_ANIMATION_DURATION);
    return () => clearTimeout(timer);
  }, []);
}

function useFailedPaymentAlert(errors?: ErrorRecord[]) {
  const { withError } = useAlert();
  // biome-ignore lint/correctness/useExhaustiveDependencies: it is told once.
  useEffect(() => {
    if (!errors) return;
    withError(errors);
    checkoutSession.clearAll();
  }, []);
}

function useSettledAlert(isSettled: boolean) {
  const { alert } = useAlert();
  useEffect(() => {
    if (!isSettled) return;
    alert('Your bill was already settled!', 'Someone paid your bill so we have not charged you!', {
      icon: <LoveIcon width={64} height={64} />,
      actions: [{ text: 'Okay', style: 'normal' }],
    });
  }, [isSettled, alert]);
}
