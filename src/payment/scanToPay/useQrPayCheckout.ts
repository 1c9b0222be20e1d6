import { skipToken, useQuery } from '@tanstack/react-query';
import { useCallback, useEffect, useRef, useState } from 'react';
import { failureStatus, SavoraError } from '@/core/api/errors';
import { inTurn, newestGuard } from '@/core/async';
import { useLatest } from '@/core/hooks/useLatest';
import { useRefState } from '@/core/hooks/useRefState';
import { queryClient } from '@/core/queryCache';
import { sessionGuard } from '@/core/session';
import type { News } from '@/core/whenRead';
import { recordOf, textOf } from '@/core/wire';
import type { Location } from '@/domain/entities';
import { afterSuccess } from '@/funds/runner/afterSuccess';
import type { PaymentProvider } from '../bill/paymentProvider';
import type { PaymentMode } from '../openTab/openTabService';
import {
  createScanToPayTransaction,
  fetchScanToPayStatus,
  type ScanToPayChoice,
  type ScanToPayRecord,
  type ScanToPayStatus,
  updateScanToPayPreferences,
} from './scanToPayCalls';
import { keepCode, settleCode } from './shownCodes';
import { placeOf, type QrPaySuccess, toQrPaySuccess } from './transformQrPayTransaction';

export type QrPayOptions = {
  paymentMethod?: { id: number };
  paymentMode?: PaymentMode;
  /** 0.2 is 20 percent. */
  creditBackPercentage: number;
  provider?: Pick<PaymentProvider, 'name'>;
  location?: Pick<Location, 'id' | 'name' | 'brandSlug' | 'groupId'>;
  brandName: string;
  /** The code is on the visible page. */
  isActive: boolean;
  /** `told` is to be called with the modal in which the member can read of it. */
  onSuccess: (success: QrPaySuccess, told: (news?: News) => void) => void;
  onError: (error: SavoraError) => void;
};

const WAITING_INTERVAL = 3000;
const SCANNED_INTERVAL = 1000;

const statusKey = (guid: string | undefined) => ['qr-pay-status', guid];

/** Fails when the server can't tell. A code that it doesn't know has paid nothing. */
async function isPaid(guid: string): Promise<boolean> {
  try {
    await queryClient.refetchQueries({ queryKey: statusKey(guid) }, { throwOnError: true });
  } catch (failure) {
    if (failureStatus(failure) !== 404) throw failure;
  }
  const reply = queryClient.getQueryData<ScanToPayStatus>(statusKey(guid));
  return reply?.transaction?.status === 'settled';
}

/** A payment that the register finishes, from the code on the phone to its end. It serves one. */
export function useQrPayCheckout(options: QrPayOptions) {
  const { paymentMode, isActive } = options;
  const cardId = cardIdOf(options);
  const latest = useLatest(options);
  const [guid, setGuid, heldGuid] = useRefState<string | undefined>(undefined);
  const [error, setError] = useState<string>();
  const [wasScanned, setScanned] = useState(false);
  const [startCreate] = useState(newestGuard);
  const [takeTurn] = useState(inTurn);
  const { isOver, markPaid } = usePaymentLifetime();

  const report = useCallback(
    (failure: unknown) => {
      if (isOver()) return;
      const told = SavoraError.fromUnknown(failure);
      setError(told.message);
      latest.current.onError(told);
    },
    [latest, isOver],
  );

  /** Sends the present choice. In turn, so that an older one can't arrive after it. */
  const sendPreferences = useCallback(
    () =>
      takeTurn(async () => {
        const choice = choiceOf(latest.current);
        const held = heldGuid.current;
        if (!held || !choice || !latest.current.isActive || isOver()) return;
        try {
          await updateScanToPayPreferences({ ...choice, guid: held });
          queryClient.refetchQueries({ queryKey: statusKey(held) });
        } catch (failure) {
          // The server refuses a choice for a bill that has just been paid.
          if (!(await isPaid(held).catch(() => false))) report(failure);
        }
      }),
    [takeTurn, latest, heldGuid, isOver, report],
  );

  const initializeQrPay = useCallback(
    async ({ recreateTransaction = false } = {}) => {
      const choice = choiceOf(latest.current);
      if (!choice || isOver() || (heldGuid.current && !recreateTransaction)) return;
      const isNewest = startCreate();
      setError(undefined);
      try {
        // The code that is replaced would never be asked for again.
        if (heldGuid.current && ((await isPaid(heldGuid.current)) || isOver())) return;
        const created = textOf((await createScanToPayTransaction(choice))?.guid);
        if (!created) throw new Error('No GUID returned from server');
        if (!isNewest() || isOver()) return;
        keepCode(created, choice.projectLocationId);
        setGuid(created);
        const isOutdated =
          choice.stripeSourceId !== cardIdOf(latest.current) ||
          choice.paymentMode !== latest.current.paymentMode;
        if (isOutdated) sendPreferences();
      } catch (failure) {
        if (isNewest()) report(failure);
      }
    },
    [latest, heldGuid, startCreate, setGuid, sendPreferences, isOver, report],
  );

  // biome-ignore lint/correctness/useExhaustiveDependencies: each of these changes is to be sent.
  useEffect(() => {
    sendPreferences();
  }, [cardId, paymentMode, isActive]);

  const poll = useQuery({
    queryKey: statusKey(guid),
    queryFn: guid ? () => fetchScanToPayStatus(guid) : skipToken,
    enabled: isActive,
    refetchInterval: wasScanned ? SCANNED_INTERVAL : WAITING_INTERVAL,
    staleTime: 0,
    gcTime: 0,
    retry: false,
  });
  const reply = poll.data;
  const transaction = recordOf(reply?.transaction);
  const checkOpen = transaction?.status === 'open';
  if (checkOpen && !wasScanned) setScanned(true);

  useEffect(() => {
    if (transaction?.status !== 'settled' || isOver()) return;
    const paidCode = heldGuid.current ?? '';
    markPaid();
    setGuid(undefined);
    setError(undefined);
    const { brandName, location, creditBackPercentage, onSuccess } = latest.current;
    afterSuccess(() => {
      const place = placeOf(brandName, location);
      const success = toQrPaySuccess(transaction, place, creditBackPercentage);
      onSuccess(success, (news) => settleCode(paidCode, success.transactionResponse.id, news));
    });
  }, [transaction, latest, heldGuid, setGuid, isOver, markPaid]);

  const serverError = transaction?.status ? recordOf(reply?.errors?.[0]) : undefined;
  const reportedTime = useRef<string>(undefined);
  useEffect(() => {
    if (!serverError || textOf(serverError.time) === reportedTime.current) return;
    reportedTime.current = textOf(serverError.time);
    report(serverError);
  }, [serverError, report]);

  const isInvalidData = transaction !== undefined && !isOfChoice(transaction, cardId, paymentMode);
  return {
    transactionGuid: guid,
    /** The code is not to be shown: there is none, or it would pay by an earlier choice. */
    loading: !guid || isInvalidData,
    error,
    isInvalidData,
    checkOpen,
    /** The status can't be read, so the last one may be out of date. */
    isOutOfTouch: poll.isError || poll.isPaused,
    initializeQrPay,
  };
}

/** Once the bill is paid, or its view or member is gone, nothing is created or reported any more. */
function usePaymentLifetime() {
  const isMounted = useRef(true);
  useEffect(() => {
    isMounted.current = true;
    return () => {
      isMounted.current = false;
    };
  }, []);
  const [lifetime] = useState(() => {
    const isSameMember = sessionGuard();
    let hasSucceeded = false;
    return {
      isOver: () => hasSucceeded || !isMounted.current || !isSameMember(),
      markPaid() {
        hasSucceeded = true;
      },
    };
  });
  return lifetime;
}

/** The phone's wallet, with its id below zero, is no card until it has been saved as one. */
const cardIdOf = ({ paymentMethod }: QrPayOptions) =>
  paymentMethod && paymentMethod.id >= 0 ? paymentMethod.id : undefined;

function choiceOf(options: QrPayOptions): ScanToPayChoice | undefined {
  const { provider, location, paymentMode } = options;
  if (!provider || !location) return undefined;
  return {
    providerName: provider.name,
    projectLocationId: location.id,
    stripeSourceId: cardIdOf(options),
    paymentMode,
  };
}

const isOfChoice = (transaction: ScanToPayRecord, cardId?: number, mode?: PaymentMode) =>
  cardId !== undefined &&
  textOf(transaction.stripe_source_id) === String(cardId) &&
  (mode === undefined || transaction.payment_mode === mode);
