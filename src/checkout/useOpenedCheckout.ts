import { useState } from 'react';
import type { Brand } from '@/domain/entities';
import { useUser } from '@/domain/member/useUser';
import { getAllBrands, getBrand, getLocation, useSettings } from '@/domain/storeHooks';
import { getDefaultBrand } from '@/payment/pickLocation/getDefaultBrand';
import type { CheckoutConfig } from '@/payment/transaction/checkoutConfig';
import type { Opening } from '@/payment/transaction/pagePlan';
import type { PayModalParams } from '@/payment/transaction/payPages';
import { useTransaction } from '@/payment/transaction/useTransaction';
import { useFeature } from '@/store/features';
import { useBalanceByDefault } from './review/useBalanceByDefault';

const onlyLocation = (brand?: Brand) =>
  brand?.locations.length === 1 ? brand.locations[0] : undefined;

/** The modal's transaction, begun from its parameters, or going on from a saved checkout. */
export function useOpenedCheckout(params: PayModalParams, saved?: CheckoutConfig) {
  const { ticketCode, tableNumber, orderOnly, openTab, posConnectionSlug } = params;
  const user = useUser();
  const { country } = useSettings();
  const isNewFlow = useFeature().newCheckoutFlow.active;
  const usesBalance = useBalanceByDefault();

  const defaultBrand = getDefaultBrand(getAllBrands());
  const brand = getBrand(saved?.brandSlug ?? params.brandSlug) ?? defaultBrand;
  const location = getLocation(saved?.locationId ?? params.locationId ?? onlyLocation(brand)?.id);
  const [atOpen] = useState({ hasBrand: Boolean(brand), hasLocation: Boolean(location) });

  const transaction = useTransaction({
    brandSlug: (location?.getBrand() ?? brand)?.slug,
    groupSlug: (location?.getGroup() ?? brand?.getGroup())?.slug,
    locationId: location?.id,
    paymentMethodId: user?.paymentMethods.find(({ isDefault }) => isDefault)?.id,
    isOpenTab: openTab,
    ignoreBalance: isNewFlow && !usesBalance && !openTab,
    ignoreSavings: isNewFlow && !openTab,
    posConnectionSlug,
    ...saved,
  });

  const opening: Opening = {
    ...atOpen,
    ticketCode,
    tableNumber,
    orderOnly,
    openTab,
    country,
    isNewFlow,
  };
  return { transaction, opening };
}
