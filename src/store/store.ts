import { configureStore, type DevToolsEnhancerOptions } from '@reduxjs/toolkit';
import { useDispatch } from 'react-redux';
import { takeTokenFrom } from '@/core/api/token';
import { brandCacheReducer, setCache } from './brandsSlice';
import { cashReducer } from './cashSlice';
import { featuresReducer } from './featuresSlice';
import { geoLocationReducer } from './geolocationSlice';
import { historyCacheReducer } from './historySlice';
import { combinePersistedReducers, persistStore, restored } from './persistence/persistStore';
import { soundParts } from './persistence/soundParts';
import { recommendationsReducer } from './recommendationsSlice';
import { settingsReducer } from './settingsSlice';
import { userReducer } from './userSlice';
import { visitsReducer } from './visitsSlice';
import { walletCacheReducer } from './walletSlice';

const reducers = {
  user: userReducer,
  cash: cashReducer,
  visits: visitsReducer,
  settings: settingsReducer,
  geolocation: geoLocationReducer,
  brands: brandCacheReducer,
  wallet: walletCacheReducer,
  history: historyCacheReducer,
  features: featuresReducer,
  recommendations: recommendationsReducer,
};

export type RootState = { [Name in keyof typeof reducers]: ReturnType<(typeof reducers)[Name]> };

export const rootReducer = combinePersistedReducers<RootState>(reducers);

/** For the browser's Redux DevTools, which copy everything that they show. */
const withoutCatalog: DevToolsEnhancerOptions = {
  stateSanitizer: (state) => ({ ...state, brands: 'left out' }),
  actionSanitizer: (action) =>
    setCache.match(action) || restored.match(action) ? { ...action, payload: 'left out' } : action,
};

export const setupStore = (preloadedState?: Partial<RootState>) =>
  configureStore({
    reducer: rootReducer,
    preloadedState: preloadedState as RootState | undefined,
    // The checks walk through the whole state, catalog included, after every action.
    middleware: (defaults) => defaults({ serializableCheck: false, immutableCheck: false }),
    devTools: process.env.NODE_ENV === 'development' && withoutCatalog,
  });

export type AppStore = ReturnType<typeof setupStore>;
export type AppDispatch = AppStore['dispatch'];
/** An operation for `dispatch` that reads the state and may take its time. */
export type AppThunk<Result = void> = (dispatch: AppDispatch, getState: () => RootState) => Result;

export let store = setupStore();

export const persistor = persistStore<RootState>(store, soundParts);

takeTokenFrom(() => store.getState().user.token);

/** Puts another store in place of the app's. */
export const syncStore = (other: AppStore) => {
  store = other;
};

export const useAppDispatch = () => useDispatch<AppDispatch>();
