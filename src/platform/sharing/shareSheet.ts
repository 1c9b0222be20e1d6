import { clipboard } from './clipboard';
import { asText, type ShareSheet } from './shareSheet.types';

export const shareSheet: ShareSheet = {
  async open(shared) {
    try {
      await navigator.share(
        'url' in shared ? { title: shared.title, url: shared.url } : { text: shared.message },
      );
    } catch (failure) {
      const isDismissed = failure instanceof Error && failure.name === 'AbortError';
      if (isDismissed) return 'shown';
      // Most desktop browsers have no sheet, or refuse it.
      await clipboard.copy(asText(shared));
      return 'copied';
    }
    return 'shown';
  },
};
