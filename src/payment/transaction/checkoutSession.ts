// A payment with an idempotency key may outlive the app, so its checkout is saved under that key.
import { useCallback, useMemo } from 'react';
import { now } from '@/core/clock';
import { parse, stringify } from '@/core/json';
import { defaultMMKVInstance as storage } from '@/core/keyValueStores';
import { number, record } from '@/core/shapes';
import { entryOf } from '@/core/wire';
import { randomUUID } from '@/platform/system/uuid';
import { type CheckoutConfig, savedChoices } from './checkoutConfig';

type CheckoutSession = { config: CheckoutConfig; currentPage: 'Review'; savedAt: number };

const CONFIG_PREFIX = 'checkout_config_';
const PAGE_PREFIX = 'checkout_page_';
const ACTIVE_KEY = 'ACTIVE_CHECKOUT_KEY';
const LIFETIME = 4 * 60 * 60_000;

const dated = record({ savedAt: number });
const savedSession = record({ config: record(savedChoices), savedAt: number });

const isOld = ({ savedAt }: { savedAt: number }) => now() - savedAt > LIFETIME;

const readSaved = (key: string) => entryOf(storage.getString(CONFIG_PREFIX + key), parse);

export const checkoutSession = {
  /** Gives the new key. */
  save(config: CheckoutConfig): string {
    const key = randomUUID();
    checkoutSession.saveConfig(key, config);
    return key;
  },

  saveConfig(key: string, config: CheckoutConfig) {
    storage.set(CONFIG_PREFIX + key, stringify({ config, savedAt: now() }));
    storage.set(ACTIVE_KEY, key);
  },

  savePage: (key: string, page: string) => storage.set(PAGE_PREFIX + key, page),

  /** A session that is too old, or fails its check, is removed. */
  load(key: string): CheckoutSession | undefined {
    const saved = readSaved(key);
    if (saved === undefined) return undefined;
    if (!savedSession(saved) || isOld(saved)) {
      checkoutSession.clear(key);
      return undefined;
    }
    // All comes back but the connection and the refresh interval.
    const { posConnectionSlug, ticketRefreshInterval, ...config }: CheckoutConfig = saved.config;
    return { config, savedAt: saved.savedAt, currentPage: 'Review' };
  },

  /** True too for a session that is gone. Unlike `load` it removes nothing. */
  hasExpired(key: string) {
    const saved = readSaved(key);
    return !dated(saved) || isOld(saved);
  },

  /** Another payment that is the active one stays so. */
  clear(key: string) {
    storage.delete(CONFIG_PREFIX + key);
    storage.delete(PAGE_PREFIX + key);
    if (checkoutSession.getActiveKey() === key) storage.delete(ACTIVE_KEY);
  },

  clearAll() {
    for (const name of storage.getAllKeys())
      if (name.startsWith(CONFIG_PREFIX) || name.startsWith(PAGE_PREFIX)) storage.delete(name);
    storage.delete(ACTIVE_KEY);
  },

  /** The key of the session that was saved last. */
  getActiveKey: () => storage.getString(ACTIVE_KEY),
};

export function useCheckoutSession(key: string | undefined) {
  const data = useMemo(() => (key ? checkoutSession.load(key) : undefined), [key]);
  const setActivePage = useCallback(
    (page: string) => {
      if (key) checkoutSession.savePage(key, page);
    },
    [key],
  );
  return { data, setActivePage };
}
