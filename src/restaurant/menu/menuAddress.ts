import { config } from '@/core/config';
import { isWebAddress } from '@/core/links';

/** What the browser opens for a menu's link: nothing, unless it leads to the web. */
export function menuAddress(link: string): string | undefined {
  if (!isWebAddress(link)) return undefined;
  // Android's browser would download a PDF instead of showing it.
  const viewer = `${config.DOCUMENT_VIEWER}?url=`;
  return link.endsWith('.pdf') && !link.startsWith(viewer) ? viewer + link : link;
}
