import { beforeAll, expect, test, vi } from 'vitest';
import { config } from '@/core/config';
import { parse, stringify } from '@/core/json';
import { getLightweightCache } from '@/domain/catalog/getLightweightCache';
import { reloadUser } from '@/domain/member/currentUser';
import { getCashCache } from '@/domain/wallet/cashCache';
import { getWalletCache } from '@/domain/wallet/getWalletCache';
import { updateRecommendations } from '@/explore/query/recommendations';
import { fetchAllCreditCards } from '@/funds/cards/savedCards';
import { getUserHistory } from '@/payment/history/historyRecords';
import { setCache } from '@/store/brandsSlice';
import { setCashCache } from '@/store/cashSlice';
import { setFeaturesCache } from '@/store/featuresSlice';
import { setHistory } from '@/store/historySlice';
import { soundParts } from '@/store/persistence/soundParts';
import type { PaymentMethod } from '@/store/records/user';
import { setupStore, store, syncStore } from '@/store/store';
import { addPaymentMethod } from '@/store/userSlice';
import { setWalletCache } from '@/store/walletSlice';
import { createBackend } from '../../backend/server';
import { faultFinder, fieldsOf, spoilings } from '../oddValues';
import savedState from './savedState.json';

/** The slices of each of the backend's members, as they come back from the storage. */
const savedStates: Record<string, object>[] = [];

const phoneWallet: PaymentMethod = {
  id: -1,
  type: 'Native',
  label: 'Wallet',
  name: 'Wallet',
  expiry: '',
  icon: 'wallet',
  isDefault: false,
  createdAt: 0,
};

beforeAll(async () => {
  const backend = createBackend({ locations: 60 });
  config.BACKEND_ENDPOINT = 'http://localhost';
  vi.stubGlobal('fetch', backend.request);
  const { members } = await (await backend.request('/_control/state')).json();
  const { locations } = await getLightweightCache();
  const catalog = await getLightweightCache('US', Object.keys(locations).slice(0, 4).map(Number));

  for (const name of Object.keys(members)) {
    syncStore(setupStore({ user: { token: `token-${name}` } }));
    await reloadUser();
    store.dispatch(addPaymentMethod(phoneWallet));
    await fetchAllCreditCards();
    await updateRecommendations();
    const wallet = await getWalletCache();
    store.dispatch(setWalletCache(wallet));
    store.dispatch(setFeaturesCache(wallet.features));
    store.dispatch(setCashCache(await getCashCache()));
    store.dispatch(setHistory(await getUserHistory()));
    store.dispatch(setCache(catalog));
    const state = store.getState();
    savedStates.push({
      ...JSON.parse(JSON.stringify(state)),
      history: parse(stringify(state.history)),
    });
  }
}, 120_000);

const mayBeNull = /\.(logo|color|previousCreditAmount|priorityReservationsPromptLabel)$/;

test('what version 1.0 of the app has saved comes back whole', () => {
  const slices = parse(JSON.stringify(savedState)) as Record<string, object>;
  for (const [name, restore] of Object.entries(soundParts))
    expect(restore(slices[name]), name).toMatchObject(slices[name] ?? {});
});

const textOrNumber = 'transactions.*.tip.method.createdAt';

test.each(Object.entries(soundParts))(
  'saved %s comes back whole, and nothing odd does',
  (name, restore) => {
    const slices = savedStates.map((state) => state[name] ?? {});
    const findFault = faultFinder(slices);
    const tried = new Set<string>();
    const faults: string[] = [];
    for (const slice of slices) {
      expect(restore(slice)).toMatchObject(slice);
      for (const { field, odd, spoiled } of spoilings(slice, tried)) {
        if (field === textOrNumber) continue;
        const restored = restore(spoiled);
        const hasNull = fieldsOf(restored).some(
          ({ name, kind }) => kind === 'absent' && !mayBeNull.test(name),
        );
        if (hasNull || findFault(restored)) faults.push(`${field} = ${JSON.stringify(odd)}`);
      }
    }
    expect(faults).toEqual([]);
  },
);
