import { DateTime, Duration } from 'luxon';
import { useEffect, useState } from 'react';
import { useAppStateStore } from '@/core/appState';
import { now } from '@/core/clock';
import { useLatest } from '@/core/hooks/useLatest';
import { dateOf } from '@/core/wire';

export const TOMORROW = 'Tomorrow';
export const ONE_DAY_IN_SECONDS = 86_400;

/** The last second of a day such as "2026-05-31". In spite of the name, in the device's time zone. */
export const getEndDateWithTimeInCDT = (date: string): DateTime =>
  DateTime.fromISO(date).set({ hour: 23, minute: 59, second: 59, millisecond: 0 }).toUTC();

const asClock = (seconds: number) => Duration.fromObject({ seconds }).toFormat('h:mm:ss');

/** `timeRemaining` is in whole seconds. */
export function calculatePromoExpirationLabel(date: string) {
  const seconds = (getEndDateWithTimeInCDT(date).toMillis() - now()) / 1000;
  const timeRemaining = seconds > 0 ? Math.floor(seconds) : 0;
  const days = Math.floor(timeRemaining / ONE_DAY_IN_SECONDS);
  if (days === 0) return { label: asClock(timeRemaining), timeRemaining };
  return { label: days === 1 ? TOMORROW : `${days} days`, timeRemaining };
}

export const formatTimeRemainingLabel = (label: string) =>
  (label === TOMORROW ? 'Ends Tomorrow' : `Ends in ${label}`).toUpperCase();

type Countdown = {
  /** The last day. A text that is no date counts as none. */
  expirationDate?: string | null;
  /** Also called when there is nothing to count down to. */
  onCountdownExpiration?: () => void;
};

/** The time left of a promotion. In its last day it ticks, while the app is at the front. */
export function useCountdownTimer({ expirationDate, onCountdownExpiration }: Countdown) {
  const date = dateOf(expirationDate) ? expirationDate : undefined;
  const { status = 'active' } = useAppStateStore();
  const onEnd = useLatest(onCountdownExpiration);
  const [label, setLabel] = useState(() => (date ? calculatePromoExpirationLabel(date).label : ''));

  useEffect(() => {
    if (status !== 'active') return;
    const start = date ? calculatePromoExpirationLabel(date) : undefined;
    if (start) setLabel(start.label);
    let left = start?.timeRemaining ?? 0;
    if (left === 0) return void onEnd.current?.();

    const timer = setInterval(() => {
      left -= 1;
      if (left === 0) {
        clearInterval(timer);
        onEnd.current?.();
      } else if (left <= ONE_DAY_IN_SECONDS) setLabel(asClock(left));
    }, 1000);
    return () => clearInterval(timer);
  }, [date, status, onEnd]);

  return { formattedTimeRemainingLabel: date ? formatTimeRemainingLabel(label) : '' };
}
