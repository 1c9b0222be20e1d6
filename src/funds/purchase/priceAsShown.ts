import { SavoraError } from '@/core/api/errors';
import { SavoraAPI } from '@/core/api/SavoraAPI';
import { getCashCreditOptions, refreshCash } from '@/domain/wallet/cashCache';
import type { CreditOption } from '@/store/records/cash';

/** The member waits for it. */
const PRICE_LIMIT = 5000;

/**
 * To be awaited before cash is bought: the server charges today's price, and the page may show one that was
 * read hours ago. Without an answer, that is the best that is known.
 */
export async function ensurePriceAsShown(shown: CreditOption): Promise<void> {
  const inTime = <Result>(read: Promise<Result>) =>
    SavoraAPI()
      .withTimeout(read, PRICE_LIMIT)
      .catch(() => undefined);
  const [now] = (await inTime(getCashCreditOptions({ ids: [shown.id] }))) ?? [];
  if (!now || (now.payAmount === shown.payAmount && now.creditAmount === shown.creditAmount))
    return;
  await inTime(refreshCash());
  throw new SavoraError(
    'Nothing was charged. Please check the new amounts, then try again.',
    'The price has changed',
  );
}
