import { useEffect } from 'react';
import { permanentMMKVInstance } from '@/core/keyValueStores';
import { useSettings } from '@/domain/storeHooks';
import { useCashRates } from '@/domain/wallet/creditBack';
import { useModal } from '@/ui/modals/useModal';
import { LATEST_WHATS_NEW_VERSION } from '@/wallet/whatsNew';

const KEY = 'viewed-whats-new-version';

/** Tells a member who has seen an older version what is new, once. */
export function useWhatsNew() {
  const { country } = useSettings();
  const { variableRateSupported } = useCashRates();
  const { openModal } = useModal();

  // biome-ignore lint/correctness/useExhaustiveDependencies: what holds when the tabs first show counts.
  useEffect(() => {
    const seen = permanentMMKVInstance.getString(KEY);
    if (!seen || seen === LATEST_WHATS_NEW_VERSION) return;
    if (country !== 'US' || !variableRateSupported) return;
    const opening = setTimeout(() => {
      permanentMMKVInstance.set(KEY, LATEST_WHATS_NEW_VERSION);
      openModal('WhatsNew');
    }, 1000);
    return () => clearTimeout(opening);
  }, []);
}
