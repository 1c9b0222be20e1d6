import { DateTime } from 'luxon';
import { currentTime, now } from '@/core/clock';
import { permanentMMKVInstance, useStoredNumber } from '@/core/keyValueStores';

const KEY = 'marketing.enable-alerts-dismissed-at';
const DAYS_AT_REST = 30;

/** Whether the tile asks for notifications. Once it is tapped it rests, also over a sign-out. */
export function useEnableAlertsTile(eligible: boolean) {
  const [tappedAt, setTappedAt] = useStoredNumber(permanentMMKVInstance, KEY);
  const isResting =
    tappedAt && currentTime().diff(DateTime.fromMillis(tappedAt), 'days').days < DAYS_AT_REST;
  return { visible: eligible && !isResting, markTapped: () => setTappedAt(now()) };
}
