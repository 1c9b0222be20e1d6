import { useCallback, useState } from 'react';
import { newestGuard } from '@/core/async';
import type { Region } from '@/domain/position/GeoSpatialIndex';
import { type AddressSuggestion, getSuggestedRegion, suggestAddresses } from './addressSearch';

/** Address suggestions while the member types. `results` never go back to an older text. */
export function useAddressSearch() {
  const [results, setResults] = useState<AddressSuggestion[]>([]);
  const [startSearch] = useState(newestGuard);
  // It stays the same function, for effects that start over with each new one.
  const search = useCallback(
    async (text: string, region?: Region) => {
      const isNewest = startSearch();
      const found = await suggestAddresses(text, region);
      if (isNewest()) setResults(found);
      return found;
    },
    [startSearch],
  );
  return { results, search, getSuggestedRegion };
}
