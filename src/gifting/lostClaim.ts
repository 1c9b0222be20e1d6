import { isUnanswered, SavoraAPIError } from '@/core/api/errors';
import { SavoraAPI } from '@/core/api/SavoraAPI';
import { now } from '@/core/clock';
import { defaultMMKVInstance } from '@/core/keyValueStores';
import { memberWipe, sessionGuard } from '@/core/session';
import { index, number, readSaved } from '@/core/shapes';
import { selectGroupBySlug } from '@/domain/selectors';
import { updateHistoryInBackground } from '@/payment/history/useHistory';
import type { Transaction } from '@/store/records/transaction';
import { store } from '@/store/store';
import { deferredCode } from './deferredCode';
import { type RedeemedGift, transformApiGift } from './redeemedGift';

const KEY = 'UNCLEAR_GIFT_CLAIMS';

/**
 * Codes whose claim is under way or got no answer, with the time of the first try. They are saved: the app
 * may be closed before the answer comes.
 */
const unclear = {
  all: () => readSaved(defaultMMKVInstance.getString(KEY), index(number)) ?? {},
  beganAt: (code: string): number | undefined => unclear.all()[code],
  keep: (code: string, time: number) =>
    void defaultMMKVInstance.set(KEY, JSON.stringify({ ...unclear.all(), [code]: time })),
  forget(code: string) {
    const { [code]: _, ...others } = unclear.all();
    defaultMMKVInstance.set(KEY, JSON.stringify(others));
  },
};

/** When a claim last worked on this phone. */
const SUCCESS_KEY = 'GIFT_CLAIMED_AT';

memberWipe.on(() => {
  defaultMMKVInstance.delete(KEY);
  defaultMMKVInstance.delete(SUCCESS_KEY);
});

function settle(code: string) {
  defaultMMKVInstance.set(SUCCESS_KEY, now());
  deferredCode.settle(code);
}

/**
 * A code can be claimed only once, so a claim without an answer is sent again. `findLost` is asked after each
 * failure whether the claim has worked all the same.
 */
export async function claimSurely<Result>(
  code: string,
  claim: () => Promise<Result>,
  findLost: (failure: unknown) => Promise<Result | undefined>,
): Promise<Result> {
  const isCurrent = sessionGuard();
  const beganAt = now();
  async function attempt(isLast: boolean): Promise<Result> {
    const isFirst = unclear.beganAt(code) === undefined;
    if (isFirst) unclear.keep(code, beganAt);
    try {
      const result = await claim();
      unclear.forget(code);
      settle(code);
      return result;
    } catch (failure) {
      if (!isCurrent()) throw failure;
      const isUnclear = isUnanswered(failure);
      if (isFirst && !isUnclear) unclear.forget(code);
      const lost = await findLost(failure);
      if (lost) {
        settle(code);
        return lost;
      }
      // The next try would be made for whoever is signed in by then.
      if (isLast || !isUnclear || !isCurrent()) throw failure;
      return attempt(true);
    }
  }
  return attempt(false);
}

const HISTORY_LIMIT = 15_000;
/** Servers cut the fraction off the time of a record. */
const SECOND = 1000;

/**
 * The gift that the server refuses because an earlier claim, whose reply was lost, has worked. Balances rise
 * for other reasons too, so the history has to name the one gift that has been claimed since.
 */
export async function findClaimedGift(
  code: string,
  failure: unknown,
): Promise<RedeemedGift | undefined> {
  const beganAt = unclear.beganAt(code);
  if (beganAt === undefined || isUnanswered(failure)) return undefined;
  // The gift that the history would name may be that of the other code.
  const hasClaimedOther = (defaultMMKVInstance.getNumber(SUCCESS_KEY) ?? 0) >= beganAt;
  if (hasClaimedOther) return undefined;
  const earliest = serverTimeOf(failure) - (now() - beganAt) - SECOND;
  const history = await SavoraAPI()
    .withTimeout(updateHistoryInBackground(), HISTORY_LIMIT)
    .catch(() => undefined);
  if (!history) return undefined;
  unclear.forget(code);
  const [gift, ...others] = history.transactions.filter(
    (entry) => isClaimedGift(entry) && Date.parse(entry.createdAt) >= earliest,
  );
  return gift && others.length === 0 ? transformApiGift(toRecord(gift), code) : undefined;
}

/** The phone's clock may be wrong. */
function serverTimeOf(refusal: unknown): number {
  const { date = '' } = refusal instanceof SavoraAPIError ? refusal.response.headers : {};
  return Date.parse(date) || now();
}

const isClaimedGift = ({ creditType, label }: Transaction) =>
  creditType === 'gifted' || label === 'Claimed Gift';

function toRecord({ accountType, amount }: Transaction) {
  const isCash = !accountType || accountType === 'pass' || accountType === 'cash';
  const group = isCash ? undefined : selectGroupBySlug(store.getState(), accountType);
  const project = { name: group?.name ?? '', record_id: group?.id ?? -1, locations: [] };
  return {
    account_type: isCash ? 'cash' : accountType,
    credit_gift: { amount },
    credit: { project_slug: accountType ?? '', project },
  };
}
