/*
 * Draws a band with a stopwatch and a fixed title, and adds a countdown pill when the offer's end
 * is near. The header decides whether there is a countdown at all. From then on Countdown follows
 * the timer and takes only itself away at the end, while the band stays.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useCountdownTimer } from '@/domain/wallet/countdown';
import { isExpireSoon } from '@/domain/wallet/expiry';
import type { Offer } from '@/store/records/wallet';
import { icon } from '@/ui/icons/drawing';
import { fonts, useTheme } from '@/ui/theme';
import { ResponsiveSize } from '@/ui/theme/responsive';
import { BaseText, InfoText } from '@/ui/typography';
import { expiryOf, SOON } from './offerFacts';

/** The band over an offer that is there only for a while. In its last days it counts down. */
export function LimitedTimeHeader({ offer }: { offer: Offer }) {
  const { type, midnightLighter } = useTheme();
  const expiry = expiryOf(offer);
  // A claimed offer or one with a set date has a fixed end. For others the pill is left out, even
  // when expiryOf gives a date.
  const hasFixedEnd = offer.claimId !== undefined || offer.expiration?.mode === 'set_date';
  const isLight = type === 'light';
  return (
    <View style={[styles.band, { backgroundColor: isLight ? '#F3F3F3' : midnightLighter }]}>
      <StopwatchIcon fill={isLight ? 'black' : 'white'} />
      <InfoText style={styles.title}>Limited Time Offer</InfoText>
      {expiry && hasFixedEnd && isExpireSoon(expiry, SOON) && (
        <Countdown lastDay={expiry.toISOString().slice(0, 10)} />
      )}
    </View>
  );
}

/**
 * The day it gets is a UTC date, since toISOString writes in UTC: 2026-03-31T23:30Z gives
 * 2026-03-31.
 */
function Countdown({ lastDay }: { lastDay: string }) {
  const { borderBlue } = useTheme();
  // Nothing sets this back to false, so an expired pill stays away until it is mounted anew.
  const [hasExpired, setExpired] = useState(false);
  const { formattedTimeRemainingLabel } = useCountdownTimer({
    expirationDate: lastDay,
    onCountdownExpiration: () => setExpired(true),
  });
  if (hasExpired || !formattedTimeRemainingLabel) return null;
  return (
    <View style={[styles.pill, { backgroundColor: borderBlue }]}>
      <BaseText color="white" style={styles.timeLeft}>
        {formattedTimeRemainingLabel}
      </BaseText>
    </View>
  );
}

const StopwatchIcon = icon({
  size: [14, 16],
  lines: 'M1.3 9.4a5.7 5.7 0 1 1 11.4 0 5.7 5.7 0 0 1-11.4 0zM7 6.4v3M5 .9h4M11.3 5l1-1',
  weight: 1.6,
});

/**
 * The time uses digits of equal width, so the pill doesn't change its size with each tick.
 */
const styles = StyleSheet.create({
  band: { flexDirection: 'row', alignItems: 'center', gap: 8, height: 42, paddingHorizontal: 16 },
  title: { flex: 1, fontFamily: fonts.bold },
  pill: { paddingVertical: 5, paddingHorizontal: 10, borderRadius: 12 },
  timeLeft: {
    fontFamily: fonts.extrabold,
    fontSize: ResponsiveSize(10),
    fontVariant: ['tabular-nums'],
    letterSpacing: 1.11,
  },
});
