import { SavoraAPI } from '@/core/api/SavoraAPI';
import { config } from '@/core/config';
import editions from '@/platform/editions.json';
import { shortLink } from '@/platform/internet/shortLink';

/** With neither, the code tells of no bill. */
type ScannedBill = { ticketCode?: string; isOfOtherLocation?: true };

const { production, staging } = editions.savora;
const checkoutPages = [production, staging].map(({ domain }) => `https://app.${domain}/checkout/`);

/** So long the member waits for the address behind a short link, in milliseconds. */
const PATIENCE = 15_000;

/** Reads the check number from a scanned code. `externalId` is the register's name for the location. */
export async function parseBarcode(text: string, externalId?: string): Promise<ScannedBill> {
  if (checkoutPages.some((page) => text.startsWith(page))) {
    const query = new URL(text).searchParams;
    const ticketCode = query.get('ticket') || undefined;
    const isHere = (query.get('location') ?? undefined) === externalId;
    return ticketCode && !isHere ? { isOfOtherLocation: true } : { ticketCode };
  }
  const address = isShortLink(text)
    ? await SavoraAPI().withTimeout(shortLink.resolve(text), PATIENCE)
    : text;
  return { ticketCode: address.match(/order\/(\w*)/)?.[1] || undefined };
}

/** Anybody can print a code: only the register's own service is ever asked. */
function isShortLink(text: string) {
  const prefix = config.POS_SHORT_LINK_PREFIX;
  if (!prefix?.startsWith('https://') || !text.startsWith(prefix)) return false;
  return new URL(text).origin === new URL(prefix).origin;
}
