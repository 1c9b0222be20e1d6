import type { Clipboard } from './clipboard.types';

export const clipboard: Clipboard = {
  // A page that doesn't come by HTTPS, or from this computer, has no clipboard.
  copy: async (text) => navigator.clipboard.writeText(text),
};
