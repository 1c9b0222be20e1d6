/*
 * Returns a press handler that first gives up the current screen and then opens the receipt.
 */
import { afterInteractions } from '@/core/async';
import { NavigationRef } from '@/core/navigation';
import type { Transaction } from '@/store/records/transaction';
import type { PaySuccessVariantProps } from './variantProps';

/** Leaves the success screen for the payment's receipt. */
export const useHandleViewReceipt =
  (
    closeModal: () => void,
    transaction: Transaction,
    onWillNavigate?: PaySuccessVariantProps['onWillNavigate'],
  ) =>
  () => {
    // A given onWillNavigate takes the place of closeModal, which then isn't called here.
    if (onWillNavigate) onWillNavigate('view_receipt');
    else closeModal();
    // Does nothing when the navigation ref is unset by then.
    afterInteractions(() => NavigationRef.current?.navigate('HistoryDetail', { transaction }));
  };
