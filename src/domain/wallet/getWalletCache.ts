import { SavoraError } from '@/core/api/errors';
import { generateLocationSignature, SavoraAPI } from '@/core/api/SavoraAPI';
import { answersInOrder } from '@/core/async';
import { now } from '@/core/clock';
import { deepEqual } from '@/core/equality';
import { sessionGuard } from '@/core/session';
import {
  dateOf,
  entryOf,
  flagOf,
  idOf,
  listOf,
  numberOf,
  oneOf,
  recordOf,
  required,
  requiredListOf,
  textOf,
} from '@/core/wire';
import { setCashCache } from '@/store/cashSlice';
import { findFlag } from '@/store/features';
import { setInferredPosition } from '@/store/geolocationSlice';
import type { FeatureFlag } from '@/store/records/features';
import type { GeoPosition } from '@/store/records/geoPosition';
import type { UserStats } from '@/store/records/user';
import type { HouseAccount, WalletCache } from '@/store/records/wallet';
import { store } from '@/store/store';
import { updateStats } from '@/store/userSlice';
import { setBrandVisits, type VisitedBrand } from '@/store/visitsSlice';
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

/** Passes overlap, and a slow one still tells of the balance before a purchase. */
export const walletAnswers = answersInOrder();

/** The failure of a read whose answer the store has no more use for. */
export const OVERTAKEN = new SavoraError('The wallet has changed since it was asked for');

/**
 * The member's wallet as the server knows it now. What comes along with it (app settings, position,
 * statistics, visits, plan) goes into the store at once, where it differs.
 */
export async function getWalletCache(): Promise<WalletCache> {
  const isCurrent = sessionGuard();
  const isNewest = walletAnswers.ask();
  const signature = generateLocationSignature(store.getState().geolocation.position);
  const { data } = await SavoraAPI().get<HeartbeatResponse>('/api/v5/current_user/heartbeat', {
    headers: { 'X-Savora-UserAppSignature': signature },
  });
  if (!isCurrent()) throw new SavoraError('The session has ended');
  if (!recordOf(data)) throw new SavoraError('The reply is no wallet record');
  if (!isNewest()) throw OVERTAKEN;

  storeCompanions(data);
  const accounts = requiredListOf(data.accounts, toHouseAccount).filter(
    ({ balance }) => balance > 0,
  );
  const features = listOf(data.features, toFeature);
  // The stored flags may still be those of the member before.
  const hasPrepaid = findFlag(features, 'enable_prepay').active;
  return {
    offers: listOf(data.active_offers, transformOffer).filter(
      ({ status, amount }) => status === 'active' && amount > 0,
    ),
    features,
    cacheInvalidateAt: dateOf(data.app_settings?.cache_invalid_before)?.getTime(),
    lastUpdatedAt: now(),
    accounts: hasPrepaid ? buildEntityIndex('type', accounts, (account) => account) : {},
    cashBalance: hasPrepaid ? numberOf(data.cash_balance) : 0,
  };
}

const POSITION_LIFETIME = 300_000;

function storeCompanions(data: HeartbeatResponse): void {
  const settings = recordOf(data.app_settings);
  if (settings) store.dispatch(updateAppSettings(settings));

  const state = store.getState();
  const { lastUpdatedAt, inferredPosition } = state.geolocation;
  const position = entryOf(data.location, toInferredPosition);
  // In either direction: the device's clock may have been ahead.
  const isDue = Math.abs(now() - lastUpdatedAt) > POSITION_LIFETIME;
  if (position && isDue && !deepEqual(inferredPosition, position))
    store.dispatch(setInferredPosition(position));

  const stats = toStats(data);
  if (!deepEqual(state.user.stats, stats)) store.dispatch(updateStats(stats));

  const visits = buildEntityIndex('brand', listOf(data.visited_brands, toVisit), (visit) => visit);
  if (!deepEqual(state.visits.brands, visits)) store.dispatch(setBrandVisits(visits));

  const former = state.cash.activeSubscriptionLevel;
  const plan = hasPlan(data.subscription)
    ? (entryOf(data.subscription, transformActiveSubscriptionLevel) ?? former)
    : undefined;
  // Compared as text: a plan that has been saved and restored has lost its absent fields.
  if (JSON.stringify(former) !== JSON.stringify(plan))
    store.dispatch(setCashCache({ activeSubscriptionLevel: plan }));
}

const toInferredPosition = (record: { latitude: number; longitude: number }): GeoPosition => ({
  latitude: required(numberOf(record.latitude)),
  longitude: required(numberOf(record.longitude)),
  highAccuracy: false,
});

const toVisit = (record: VisitedBrand): VisitedBrand => ({
  brand: required(textOf(record.brand)),
  visits: numberOf(record.visits) ?? 0,
});

const toStats = (data: HeartbeatResponse): UserStats => ({
  billsPaidCount: numberOf(data.bills_paid_count) ?? 0,
  totalSavings: numberOf(data.total_savings) ?? 0,
  visitedLocationsCount: numberOf(data.visited_locations_count) ?? 0,
  totalUnspentCashback: numberOf(data.unspent_savings) ?? 0,
  totalUnspentCashbackBonusPercentage: numberOf(data.unspent_savings_percent) ?? 0,
});

const hasPlan = (record: HeartbeatResponse['subscription']): record is SubscriptionRecord =>
  Object.keys(record ?? {}).length > 0;

const toHouseAccount = (record: HouseAccountRecord): HouseAccount => ({
  id: idOf(record.account_id),
  name: textOf(record.name) ?? '',
  type: required(textOf(record.account_type)),
  balance: numberOf(record.balance) ?? 0,
  selling: oneOf(record.selling, [true, false]),
  groupIds: listOf(record.group_ids, numberOf),
  groups: [],
});

const toFeature = (record: FeatureRecord): FeatureFlag => ({
  slug: required(textOf(record.slug)),
  name: textOf(record.name) ?? '',
  beta: flagOf(record.beta),
  data: recordOf(record.data) ?? {},
  active: flagOf(record.active),
  // Left out when absent, as after a restart: else the flags would count as changed then.
  ...(textOf(record.variant) && { variant: textOf(record.variant) }),
  selfOptIn: flagOf(record.self_opt_in),
});
