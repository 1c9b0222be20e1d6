import { SavoraError } from '@/core/api/errors';
import { generateLocationSignature, SavoraAPI } from '@/core/api/SavoraAPI';
import { now } from '@/core/clock';
import { deepEqual } from '@/core/equality';
import { sessionGuard } from '@/core/session';
import { dateOf, numberOf } from '@/core/wire';
import { setCashCache } from '@/store/cashSlice';
import { getInlineFlag } from '@/store/features';
import { setInferredPosition } from '@/store/geolocationSlice';
import type { ActiveSubscriptionLevel } from '@/store/records/cash';
import type { FeatureFlag } from '@/store/records/features';
import type { UserStats } from '@/store/records/user';
import type { HouseAccount, WalletCache } from '@/store/records/wallet';
import { type RootState, store } from '@/store/store';
import { updateStats } from '@/store/userSlice';
import { setBrandVisits } from '@/store/visitsSlice';
import { updateAppSettings } from '../appSettings';
import { buildEntityIndex } from '../catalog/buildEntityIndex';
import { transformActiveSubscriptionLevel } from './transformActiveSubscriptionLevel';
import { transformOffer } from './transformOffer';
import type {
  FeatureRecord,
  HeartbeatResponse,
  HouseAccountRecord,
  SubscriptionRecord,
} from './walletRecords';

/**
 * The member's wallet as the server knows it now. What comes along with it (app settings, position,
 * statistics, visits, plan) goes into the store at once, where it differs.
 */
export async function getWalletCache(): Promise<WalletCache> {
  const state = store.getState();
  const isCurrent = sessionGuard();
  const signature = generateLocationSignature(state.geolocation.position);
  const { data } = await SavoraAPI().get<HeartbeatResponse>('/api/v5/current_user/heartbeat', {
    headers: { 'X-Savora-UserAppSignature': signature },
  });
  if (!isCurrent()) throw new SavoraError('The session has ended');
  if (typeof data !== 'object') throw new SavoraError('The reply is no wallet record');

  storeCompanions(data, state);
  const accounts = data.accounts.filter(({ balance }) => (numberOf(balance) ?? 0) > 0);
  const hasPrepaid = getInlineFlag('enable_prepay').active;
  return {
    offers: (data.active_offers ?? [])
      .map(transformOffer)
      .filter(({ status, amount }) => status === 'active' && amount > 0),
    features: (data.features ?? []).map(toFeature),
    cacheInvalidateAt: dateOf(data.app_settings?.cache_invalid_before)?.getTime(),
    lastUpdatedAt: now(),
    accounts: hasPrepaid ? buildEntityIndex('type', accounts, toHouseAccount) : {},
    cashBalance: hasPrepaid ? numberOf(data.cash_balance) : 0,
  };
}

const POSITION_LIFETIME = 300_000;

function storeCompanions(data: HeartbeatResponse, state: RootState): void {
  if (data.app_settings) store.dispatch(updateAppSettings(data.app_settings));

  const { lastUpdatedAt, inferredPosition } = state.geolocation;
  if (data.location && now() - lastUpdatedAt > POSITION_LIFETIME) {
    const { latitude, longitude } = data.location;
    const position = { latitude, longitude, highAccuracy: false };
    if (!deepEqual(inferredPosition, position)) store.dispatch(setInferredPosition(position));
  }

  const stats = toStats(data);
  if (!deepEqual(state.user.stats, stats)) store.dispatch(updateStats(stats));

  const visits = buildEntityIndex('brand', data.visited_brands, (visit) => visit);
  if (!deepEqual(state.visits.brands, visits)) store.dispatch(setBrandVisits(visits));

  const plan = toPlan(data.subscription);
  if (hasPlanChanged(state.cash.activeSubscriptionLevel, plan))
    store.dispatch(setCashCache({ activeSubscriptionLevel: plan }));
}

const toStats = (data: HeartbeatResponse): UserStats => ({
  billsPaidCount: data.bills_paid_count,
  totalSavings: numberOf(data.total_savings) ?? 0,
  visitedLocationsCount: data.visited_locations_count,
  totalUnspentCashback: numberOf(data.unspent_savings) ?? 0,
  totalUnspentCashbackBonusPercentage: numberOf(data.unspent_savings_percent) ?? 0,
});

const toPlan = (record: HeartbeatResponse['subscription']) =>
  record && Object.keys(record).length > 0
    ? transformActiveSubscriptionLevel(record as SubscriptionRecord)
    : undefined;

function hasPlanChanged(former?: ActiveSubscriptionLevel, plan?: ActiveSubscriptionLevel) {
  const marks = (level?: ActiveSubscriptionLevel) => [
    level?.id,
    level?.billingSchedule.nextDate,
    level?.billingSchedule.billingError,
    level?.status,
    level?.stripeSourceId,
    level?.creditBackPercentage,
    level?.variableRateExcempt,
  ];
  return !deepEqual(marks(former), marks(plan));
}

const toHouseAccount = (record: HouseAccountRecord): HouseAccount => ({
  id: record.account_id,
  name: record.name,
  type: record.account_type,
  balance: numberOf(record.balance) ?? 0,
  selling: record.selling ?? undefined,
  groupIds: record.group_ids,
  groups: [],
});

const toFeature = (record: FeatureRecord): FeatureFlag => ({
  slug: record.slug,
  name: record.name,
  beta: record.beta ?? false,
  data: record.data ?? {},
  active: record.active,
  // Left out when absent, as after a restart: else the flags would count as changed then.
  ...(record.variant && { variant: record.variant }),
  selfOptIn: record.self_opt_in ?? false,
});
