import { DateTime } from 'luxon';
import { useState } from 'react';
import { SavoraError } from '@/core/api/errors';
import { useCurrentTime } from '@/core/hooks/useCurrentTime';
import { sessionGuard } from '@/core/session';
import { startHeartbeat } from '@/domain/heartbeat';
import type { Gift } from '@/funds/cash/gift';
import type { PurchaseSteps } from '@/funds/purchase/purchaseByCard';
import { afterSuccess } from '@/funds/runner/afterSuccess';
import type { Success } from '@/funds/runner/moveMoney';
import { useMoneyLock } from '@/funds/runner/useMoneyLock';
import type { CreditOption } from '@/store/records/cash';
import type { PaymentMethod } from '@/store/records/user';
import type { AlertConfig } from '@/ui/alert/alertConfig';
import { useAlert } from '@/ui/alert/useAlert';
import { useModal } from '@/ui/modals/useModal';
import type { PagerPageProps } from '@/ui/pager/pagerTypes';
import type { GiftCreateParams, GiftPages } from '../giftPages';
import { emptyDraft, type GiftDraft, standingDraft } from './giftDraft';

export type GiftFormProps = GiftCreateParams &
  Pick<PagerPageProps<GiftPages>, 'goBack' | 'canGoBack' | 'goToPage' | 'closeModal'>;

/** What a gift is drawn from, or bought with. */
type Source = {
  balance: number;
  option?: CreditOption;
  setOption(option?: CreditOption): void;
  paymentMethod?: PaymentMethod;
  setPaymentMethod(card?: PaymentMethod): void;
};

/** What the giver sees once the gift is made: its code, and an alert above that. */
export type Ending = { shown?: Gift; alert?: AlertConfig };

/** What the two kinds of gift do differently. */
type Recipe = {
  /** Gives nothing when it stopped short, or was dropped. */
  create(steps: PurchaseSteps): Promise<Success<Gift> | undefined>;
  /** Has its e-mail scheduled, where one is wished. It never fails. */
  deliver(gift: Gift): Promise<Ending>;
};

const CLOSING_DELAY = 100;

export type GiftMaking = ReturnType<typeof useGiftMaking>;

/** The road of a form's one gift: it is edited, its card readied, it is created and delivered. */
export function useGiftMaking(page: GiftFormProps, source: Source) {
  const { forceOpenModal } = useModal();
  const { fromConfig, withError } = useAlert();
  const [written, setDraft] = useState(emptyDraft);
  const draft = standingDraft(written, DateTime.fromMillis(useCurrentTime()));
  const lock = useMoneyLock(`${source.option?.payAmount} ${draft.amount.value}`);
  const [giftType] = useState(
    page.initialGiftType ?? (source.balance > 0 ? 'existing' : 'purchase'),
  );

  function onCardNeedsUpdating(card: PaymentMethod, errorType?: string) {
    function onUpdate(updated: PaymentMethod) {
      page.goBack();
      source.setPaymentMethod(updated);
    }
    page.goToPage('UpdateCard', { card, errorType, hideCardNumber: true, onUpdate });
  }

  function end({ shown, alert }: Ending, told: Success<Gift>['told']) {
    return afterSuccess(
      () => shown && told(forceOpenModal('GiftCreated', { gift: shown, giftType })),
      () => (shown ? setTimeout(() => page.closeModal?.(), CLOSING_DELAY) : page.closeModal?.()),
      () => alert && fromConfig(alert, shown ? undefined : told),
    );
  }

  async function make({ create, deliver }: Recipe): Promise<void> {
    const isCurrent = sessionGuard();
    try {
      await lock.hold(async () => {
        const made = await create({ onCardNeedsUpdating });
        if (!made) return undefined;
        startHeartbeat();
        const ending = await deliver(made.result);
        if (isCurrent()) await end(ending, made.told);
        return made;
      });
    } catch (failure) {
      const fallback = 'We could not create a gift, please try again later';
      withError(SavoraError.fromUnknown(failure, fallback));
    }
  }

  // From the press on, the form shows the gift that is being made.
  const isLocked = lock.isTaken;
  return {
    giftType,
    draft,
    change(patch: Partial<GiftDraft>) {
      if (!isLocked) setDraft((former) => ({ ...former, ...patch }));
    },
    option: source.option,
    chooseOption(option?: CreditOption) {
      if (!isLocked) source.setOption(option);
    },
    card: source.paymentMethod,
    chooseCard: source.setPaymentMethod,
    isLocked,
    make,
  };
}
