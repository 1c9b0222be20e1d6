import { useCallback, useEffect, useState } from 'react';
import { SavoraAPI } from '@/core/api/SavoraAPI';
import { afterInteractions } from '@/core/async';
import type { Money } from '@/core/money';
import { getBrand, getBrandGroup, getLocation } from '@/domain/storeHooks';
import { useCurrentPercentBack } from '@/domain/wallet/creditBack';
import { fetchAllCreditCards } from '@/funds/cards/savedCards';
import { usePaymentMethods } from '@/funds/cards/usePaymentMethods';
import { useCashAccount } from '@/funds/cash/useCashAccount';
import { useLastingLock } from '@/funds/runner/useMoneyLock';
import { useFeature } from '@/store/features';
import { generateLegacyTicket } from '../bill/legacyTicket';
import { useLocationRedemptionConfigSuspense } from '../bill/locationConfigQuery';
import { chooseProvider } from '../bill/paymentProvider';
import { ensureFundsAsShown, ensureTicketAsShown } from './asShown';
import type { RedemptionType } from './billOffers';
import type { CheckoutConfig } from './checkoutConfig';
import { gratuitiesOf } from './gratuities';
import { type BillPayment, findBillPayment, payBill, subjectOf } from './payBill';
import { useCheckoutConfig } from './useCheckoutConfig';
import { useTicketPayment } from './useTicketPayment';
import { useTicketRefresh } from './useTicketRefresh';

/** One checkout as its pages get it: the choices, what follows from them, and how to change them. */
export type CheckoutTransaction = ReturnType<typeof useTransaction>;

const redemptionType: RedemptionType = 'dine-in';

/** Its owner waits while the location's payment configuration loads. */
export function useTransaction(initial: CheckoutConfig = {}) {
  const { config, latest, setters } = useCheckoutConfig(initial);
  const { ticket } = config;
  const refresh = useTicketRefresh(latest, setters);
  const subject = ticket && subjectOf(config);
  const lock = useLastingLock(subject, config.locationId);
  // A bill whose end isn't known yet holds up no tab.
  const tabLock = useLastingLock(subject);
  const [closed, setClosed] = useState(false);
  const [issueEncountered, setIssueEncountered] = useState(false);
  const setIssueFlag = useCallback((hasIssue = true) => setIssueEncountered(hasIssue), []);

  const group = getBrandGroup(config.groupSlug);
  const brand = getBrand(config.brandSlug);
  const location = getLocation(config.locationId);
  const locationConfig = useLocationRedemptionConfigSuspense(config.locationId);
  const provider = chooseProvider(locationConfig?.providers ?? [], config.posConnectionSlug);

  const { asyncPayments } = useFeature();
  const { passSupported, variableRateSupported } = useCashAccount();
  const rate = useCurrentPercentBack(
    ticket?.currentPercentBack ?? locationConfig?.currentPercentBack,
  );
  const payment = useTicketPayment(redemptionType, config, ticket, rate);

  const { availableCards } = usePaymentMethods();
  const paymentMethod = availableCards.find(({ id }) => id === config.paymentMethodId);
  useEffect(() => afterInteractions(fetchAllCreditCards), []);

  const billPayment = (method: { id: number } | undefined): BillPayment => ({
    config: { ...config, paymentMethodId: method?.id },
    appliedOffer: payment.appliedOffer,
    presentedRate: variableRateSupported ? (rate ?? null) : null,
    isAsync: asyncPayments.active,
    async ensureAsShown() {
      const { ignoreBalance, partialContribution } = config;
      const readTicket = (limit: number) => SavoraAPI().withTimeout(refresh.refreshTicket(), limit);
      await Promise.all([
        ensureFundsAsShown({ ...payment, groupId: group?.id, ignoreBalance }),
        // The server refuses a whole bill by itself, once it isn't what it was.
        partialContribution && ensureTicketAsShown(ticket, readTicket, payment.paymentOf),
      ]);
    },
  });

  return {
    /** Somebody else has paid the bill. */
    closed,
    loading: false,
    lock,
    tabLock,
    redemptionType,
    passSupported: Boolean(group?.passSupported && passSupported),
    group,
    brand,
    location,
    provider,
    posConnectionSlug: config.posConnectionSlug,
    isPOSEnabled: locationConfig?.checkout?.integrated ?? false,
    isTipEnabled: locationConfig?.checkout?.tippingEnabled ?? false,
    autoGratuityConfig: provider?.autograt,
    orderRedirect: locationConfig?.order?.redirectModal,
    employees: locationConfig?.employees,
    serviceChargeLabel: locationConfig?.serviceChargeLabel,
    partialContribution: config.partialContribution ?? undefined,
    tipAmount: config.additionalTipAmount,
    tipShare: config.tipShare,
    isExpensing: config.isExpensing,
    ignoreBalance: config.ignoreBalance ?? false,
    ignoreSavings: config.ignoreSavings ?? false,
    paymentMethod,
    employeePin: config.employeePin,
    ticketPrefixOverride: config.ticketPrefixOverride,
    ticket,
    issueEncountered,
    ...gratuitiesOf(ticket?.serviceCharges, config.additionalTipAmount),
    ...payment,
    ...setters,
    ...refresh,
    setIssueFlag,
    setClosed,

    openLegacyTicket(amount: Money | number) {
      const typed = generateLegacyTicket(amount, provider);
      setters.openTicket(typed);
      return typed;
    },

    /** Pays what this drawing shows. Nothing comes back when there is nothing to tell the member. */
    executeTransaction: (method: { id: number } | undefined = paymentMethod, page?: AbortSignal) =>
      payBill(billPayment(method), page),

    findOwnPayment: (signal: AbortSignal) => findBillPayment(billPayment(paymentMethod), signal),
  };
}
