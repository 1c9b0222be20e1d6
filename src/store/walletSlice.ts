import { createSlice, original, type PayloadAction } from '@reduxjs/toolkit';
import { now } from '@/core/clock';
import { keepEqualParts } from '@/core/equality';
import { index, list, number, optional, type RecordOf } from '@/core/shapes';
import { houseAccount, type Offer, offer, type WalletCache } from './records/wallet';

export const walletFields = {
  offers: list(offer),
  accounts: index(houseAccount),
  lastUpdatedAt: number,
  /** A catalog built before this time is out of date once the time has come. */
  cacheInvalidateAt: optional(number),
  /** Offer id to the time at which the device disabled it. */
  disabledOffers: index(number),
  /** Offer id to the offer's notify count when the member dismissed it. */
  dismissedOffers: index(number),
};

export type WalletState = RecordOf<typeof walletFields>;

const initialState: WalletState = {
  offers: [],
  accounts: {},
  lastUpdatedAt: 0,
  disabledOffers: {},
  dismissedOffers: {},
};

export const walletCacheSlice = createSlice({
  name: 'wallet',
  initialState,
  reducers: {
    setWalletCache(
      wallet,
      { payload }: PayloadAction<Pick<WalletCache, 'offers' | 'accounts' | 'cacheInvalidateAt'>>,
    ) {
      const former = original(wallet);
      // A changed balance leaves the offers as they are, and all that is made from them.
      wallet.offers = keepEqualParts(former?.offers, payload.offers);
      wallet.accounts = keepEqualParts(former?.accounts, payload.accounts);
      wallet.cacheInvalidateAt = payload.cacheInvalidateAt;
      wallet.lastUpdatedAt = now();
    },
    disableOffer(wallet, { payload: id }: PayloadAction<number>) {
      wallet.disabledOffers[id] = now();
    },
    dismissOffer(wallet, { payload: offer }: PayloadAction<Offer>) {
      wallet.dismissedOffers[offer.id] = offer.notifyCount ?? 1;
    },
    patchOffer(wallet, { payload }: PayloadAction<Partial<Offer> & { id: number }>) {
      const offer = wallet.offers.find(({ id }) => id === payload.id);
      if (offer) Object.assign(offer, payload);
      else wallet.offers.push(payload as Offer);
    },
    resetWalletCache: () => initialState,
  },
});

export const { setWalletCache, disableOffer, dismissOffer, patchOffer, resetWalletCache } =
  walletCacheSlice.actions;
export const walletCacheReducer = walletCacheSlice.reducer;
