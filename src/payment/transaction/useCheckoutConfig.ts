import { useMemo, useState } from 'react';
import { useRefState } from '@/core/hooks/useRefState';
import type { ServiceCharge, Ticket } from '@/store/records/ticket';
import { withAutoGratuity } from '../bill/legacyTicket';
import type { CheckoutConfig } from './checkoutConfig';
import { tipAtRate } from './tipRate';

export type CheckoutSetters = ReturnType<typeof useCheckoutConfig>['setters'];

/** The member's choices, and a setter for each. The setters keep their identity. */
export function useCheckoutConfig(initial: CheckoutConfig) {
  const [config, setConfig, latest] = useRefState(initial);
  const [opened] = useState(initial);

  const setters = useMemo(() => {
    const change = (part: CheckoutConfig) =>
      setConfig((before) => withCurrentTip({ ...before, ...part }));
    return {
      setGroup: (group?: { slug: string }) => change({ groupSlug: group?.slug }),
      setBrand: (brand?: { slug: string }) => change({ brandSlug: brand?.slug }),
      /** The connection that a link has named belongs to the link's own location. */
      setLocation(location?: { id: number }) {
        const isAsOpened = location?.id === opened.locationId;
        const posConnectionSlug = isAsOpened ? opened.posConnectionSlug : undefined;
        change({ locationId: location?.id, posConnectionSlug });
      },
      setPartialPayment: (amount?: number | null) => change({ partialContribution: amount }),
      /** With a `share` it is a percentage, and follows the bill. */
      setTipAmount: (amount?: number, share?: number) =>
        change({ additionalTipAmount: amount, tipShare: share }),
      setIsExpensing: (isExpensing: boolean) => change({ isExpensing }),
      setIgnoreBalance: (ignoreBalance: boolean) => change({ ignoreBalance }),
      setIgnoreSavings: (ignoreSavings: boolean) => change({ ignoreSavings }),
      setPaymentMethod: (method?: { id: number }) => change({ paymentMethodId: method?.id }),
      setEmployee: (employee?: { pin: string }) => change({ employeePin: employee?.pin }),
      /** Null is the choice of no offer. */
      setOffer(offer?: { id: number } | null) {
        if (offer !== undefined) change({ selectedOfferId: offer?.id ?? null });
      },
      resetOffers: () => change({ selectedOfferId: undefined }),
      /** A bill that has just been found is whole. */
      openTicket: (ticket: Ticket) => change({ ticket, partialContribution: undefined }),
      setTicket: (ticket?: Ticket) => change({ ticket }),
      setTicketPrefixOverride: (prefix: string) => change({ ticketPrefixOverride: prefix }),
      /** For a typed bill only. */
      updateAutoGratuity(gratuity: ServiceCharge) {
        const { ticket } = latest.current;
        if (ticket && !ticket.isPOSEnabled) change({ ticket: withAutoGratuity(ticket, gratuity) });
      },
    };
  }, [setConfig, latest, opened]);

  return { config, latest, setters };
}

function withCurrentTip(config: CheckoutConfig): CheckoutConfig {
  const tip = config.tipShare && tipAtRate(config.tipShare, config);
  return tip === undefined ? config : { ...config, additionalTipAmount: tip };
}
