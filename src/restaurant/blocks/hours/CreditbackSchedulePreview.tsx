/*
 * Draws the week as seven columns of cash back rates inside one bordered box. weekRates supplies
 * the days with Sunday first, and the weekday at the location picks the entry that gets the frame.
 * Whether that entry's rate is boosted decides the colours of the frame and whether the banner
 * closes the box. The banner is exported too and needs no props, as it measures its own width.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors, hexWithOpacity } from '@/core/colors';
import { useCurrentTime } from '@/core/hooks/useCurrentTime';
import { percent } from '@/core/money';
import type { Location } from '@/domain/entities';
import { getDayIndex, getDayOfWeekAt } from '@/domain/hours/weekdays';
import { useCashRates } from '@/domain/wallet/creditBack';
import { isBoosted } from '@/restaurant/boostedRate';
import { Sweep } from '@/ui/feedback/Sweep';
import { PercentageBubbleIcon } from '@/ui/icons/money';
import { fonts, spacing, useTheme } from '@/ui/theme';
import { ResponsiveSize } from '@/ui/theme/responsive';
import { BaseText, InfoText, Label } from '@/ui/typography';
import { Inset } from '../Section';
import { type DayRate, weekRates } from './weekRates';

/** The credit back of each weekday, with a frame around today's. */
export function CreditbackSchedulePreview({ location }: { location: Location }) {
  const { type, tileColor, borderColor, tileAction } = useTheme();
  const { currentPlan } = useCashRates();
  // The result is dropped. `today` is worked out only while rendering, so the hook is here for the
  // renders it brings about, not for its value.
  useCurrentTime();
  // Without a current plan the second argument is undefined, and weekRates then takes its default
  // rate. A rate in the location's own schedule wins over both.
  const week = weekRates(location, currentPlan?.creditBackPercentage);
  // A missing index falls back on 0, the Sunday column. The columns are compared with `===` below,
  // so `today` has to be an object out of this same `week`; a second call to weekRates would match
  // none of them.
  const today = week[getDayIndex(getDayOfWeekAt(location)) ?? 0];
  const isPick = isBoosted(today?.rate ?? 0);
  const look = {
    backgroundColor: tileColor,
    borderColor: type === 'light' ? borderColor : tileAction,
  };
  // The frame is rendered ahead of the day in its column, so the rate and the name are painted
  // over it.
  return (
    <Inset style={[styles.box, look]}>
      <View style={styles.week}>
        {week.map((day) => (
          <View key={day.name} style={styles.day}>
            {day === today && <TodayFrame isPick={isPick} />}
            <Day {...day} isToday={day === today} />
          </View>
        ))}
      </View>
      {isPick && <WidgetBannerShimmer />}
    </Inset>
  );
}

/**
 * A closed day swaps its rate for a smaller word, but both text styles keep a line height of 18,
 * so the rules and names below stay level across the columns.
 */
function Day({ name, rate, isOpen, isToday }: DayRate & { isToday: boolean }) {
  const color = isOpen ? 'fontColor' : 'secondaryTextColor';
  const rule = useTheme().type === 'light' ? hexWithOpacity(RULE, 0.2) : RULE;
  return (
    <>
      <BaseText color={color} style={isOpen ? styles.rate : styles.closed}>
        {isOpen ? `${percent(rate)}%` : 'Closed'}
      </BaseText>
      <View style={[styles.rule, { width: isToday ? '60%' : '55%', backgroundColor: rule }]} />
      <InfoText color={color} style={styles.name}>
        {name}
      </InfoText>
    </>
  );
}

/**
 * Lies over the whole column without taking up space in it, and reaches above it by the height of
 * the tab. Being absolute, it leaves the width and height of today's column like the others.
 */
function TodayFrame({ isPick }: { isPick: boolean }) {
  const color = isPick ? colors.yellow : colors.borderBlue;
  return (
    <View style={[styles.frame, { borderColor: color }]}>
      <View style={[styles.tab, { backgroundColor: color }]}>
        <PercentageBubbleIcon width={10} height={10} fill={isPick ? colors.black : colors.yellow} />
        <BaseText color={isPick ? 'black' : 'white'} style={styles.today}>
          Today
        </BaseText>
      </View>
    </View>
  );
}

export function WidgetBannerShimmer() {
  const { type, tileAccent } = useTheme();
  // Stays 0 until the first layout reports the real width, which the sweep then gets as the
  // distance to cross.
  const [width, setWidth] = useState(0);
  const isLight = type === 'light';
  const backgroundColor = hexWithOpacity(isLight ? colors.midnightDark : tileAccent, 0.8);
  // In the light theme the banner is pulled 1 outwards at the sides and the bottom, so it covers
  // the box's border there. In other themes it stays within the border.
  return (
    <View
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      style={[styles.banner, isLight && styles.overBorder, { backgroundColor }]}
    >
      <Sweep
        across={width}
        band={300}
        color={colors.yellow}
        strength={0.05}
        start={{ x: 0, y: 0.9 }}
        end={{ x: 1, y: 0.1 }}
      />
      <View style={styles.pick}>
        <PercentageBubbleIcon width={14} height={14} />
        <Label color="white" style={styles.pickTitle}>
          Savora Pick
        </Label>
      </View>
      <InfoText color="white" opacity={0.85} style={styles.pickText}>
        Earn extra cash back on select days at the best restaurants
      </InfoText>
    </View>
  );
}

const RULE = '#352E39';
/**
 * Sets both how far the frame rises above the column and the room kept for it: the week's top
 * padding is 22 + 12 = 34, so the tab ends 12 below the box's inner edge.
 */
const TAB = 22;
/**
 * The tab takes this as a negative margin, which lays it over the frame's own border instead of
 * inside it.
 */
const FRAME = 2;

/**
 * The banner's bottom corners are 11, the box's 12 less its border of 1, so the two curves run
 * parallel.
 */
const styles = StyleSheet.create({
  box: { borderWidth: 1, borderRadius: 12 },
  week: { flexDirection: 'row', paddingTop: TAB + 12, paddingHorizontal: 10, paddingBottom: 12 },
  day: { flex: 1, alignItems: 'center', paddingVertical: 10 },
  rate: { fontFamily: fonts.bold, fontSize: ResponsiveSize(15), lineHeight: 18 },
  closed: { fontSize: ResponsiveSize(12), lineHeight: 18 },
  rule: { height: 1, marginTop: 8, marginBottom: 10 },
  name: { fontFamily: fonts.bold },
  frame: {
    ...StyleSheet.absoluteFill,
    top: -TAB,
    marginHorizontal: -1,
    borderWidth: FRAME,
    borderRadius: 6,
  },
  tab: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 2,
    height: TAB,
    margin: -FRAME,
    borderTopLeftRadius: 6,
    borderTopRightRadius: 6,
  },
  today: { fontFamily: fonts.semibold, fontSize: ResponsiveSize(11) },
  banner: {
    gap: 4,
    paddingVertical: 12,
    paddingHorizontal: spacing.screenPadding,
    borderBottomLeftRadius: 11,
    borderBottomRightRadius: 11,
    overflow: 'hidden',
  },
  overBorder: { marginHorizontal: -1, marginBottom: -1 },
  pick: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  pickTitle: { fontFamily: fonts.semibold },
  pickText: { lineHeight: ResponsiveSize(18) },
});
