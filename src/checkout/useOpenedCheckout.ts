import { useEffect, useRef, useState } from 'react';
import type { Brand } from '@/domain/entities';
import { useUser } from '@/domain/member/useUser';
import { getAllBrands, getBrand, getLocation, useSettings } from '@/domain/storeHooks';
import { getDefaultBrand } from '@/payment/pickLocation/getDefaultBrand';
import type { CheckoutConfig } from '@/payment/transaction/checkoutConfig';
import type { Opening } from '@/payment/transaction/pagePlan';
import type { PayModalParams } from '@/payment/transaction/payPages';
import { type CheckoutTransaction, useTransaction } from '@/payment/transaction/useTransaction';
import { useFeature } from '@/store/features';
import type { PaymentMethod } from '@/store/records/user';
import { useBalanceByDefault } from './review/useBalanceByDefault';

const onlyLocation = (brand?: Brand) =>
  brand?.locations.length === 1 ? brand.locations[0] : undefined;

/** The modal's transaction, begun from its parameters, or going on from a saved checkout. */
export function useOpenedCheckout(params: PayModalParams, saved?: CheckoutConfig) {
  const { orderOnly, openTab, posConnectionSlug } = params;
  const user = useUser();
  const { country } = useSettings();
  const isNewFlow = useFeature().newCheckoutFlow.active;
  const usesBalance = useBalanceByDefault();

  const defaultBrand = getDefaultBrand(getAllBrands());
  const brand = getBrand(saved?.brandSlug ?? params.brandSlug) ?? defaultBrand;
  const location = getLocation(saved?.locationId ?? params.locationId ?? onlyLocation(brand)?.id);
  const [atOpen] = useState({ hasBrand: Boolean(brand), hasLocation: Boolean(location) });

  const defaultCard = user?.paymentMethods.find(({ isDefault }) => isDefault);
  const transaction = useTransaction({
    brandSlug: (location?.getBrand() ?? brand)?.slug,
    groupSlug: (location?.getGroup() ?? brand?.getGroup())?.slug,
    locationId: location?.id,
    paymentMethodId: defaultCard?.id,
    isOpenTab: openTab,
    ignoreBalance: isNewFlow && !usesBalance && !openTab,
    ignoreSavings: isNewFlow && !openTab,
    posConnectionSlug,
    ...saved,
  });
  // The default card may be the very one that the tab was declined on.
  useLateDefaultCard(transaction, params.updateCardForTab ? undefined : defaultCard);

  // At another restaurant a link's check or table number would find another guest's bill, and without
  // a connected register none at all.
  const hasLeftLink = location !== undefined && transaction.location?.id !== location.id;
  const findsBill = transaction.isPOSEnabled && !hasLeftLink;
  const opening: Opening = {
    ...atOpen,
    ticketCode: findsBill ? params.ticketCode : undefined,
    tableNumber: findsBill ? params.tableNumber : undefined,
    orderOnly,
    openTab,
    country,
    isNewFlow,
  };
  return { transaction, opening };
}

/** A link can open the checkout before the member's cards have been read for the first time. */
function useLateDefaultCard(transaction: CheckoutTransaction, defaultCard?: PaymentMethod) {
  const isAwaited = useRef(!defaultCard);
  useEffect(() => {
    if (!isAwaited.current || !defaultCard) return;
    isAwaited.current = false;
    if (!transaction.paymentMethod) transaction.setPaymentMethod(defaultCard);
  });
}
