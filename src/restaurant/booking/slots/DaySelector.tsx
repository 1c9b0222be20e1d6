import { DateTime } from 'luxon';
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { currentTime } from '@/core/clock';
import { percent } from '@/core/money';
import type { Location } from '@/domain/entities';
import { dayIdOf } from '@/domain/hours/weekdays';
import { getCreditBackRateForLocationOnDay, useCashRates } from '@/domain/wallet/creditBack';
import { isSameDate } from '@/restaurant/reservations/reservationTime';
import { fonts, useTheme } from '@/ui/theme';
import { Label, SubText, Title } from '@/ui/typography';
import { Choice } from './Choice';
import { Strip } from './Strip';

export const BOOKABLE_DAYS = 365;
const WIDTH = 95;
const GAP = 14;

type DaySelectorProps = {
  chosen: DateTime;
  location?: Location;
  onChoose: (day: DateTime) => void;
  /** Told the first day in view. */
  onScrollTo: (day: DateTime) => void;
};

/** The days of the coming year on the restaurant's calendar, each with the credit back that it earns. */
export function DaySelector({ chosen, location, onChoose, onScrollTo }: DaySelectorProps) {
  const { variableRateSupported } = useCashRates();
  const zone = chosen.zone.name;
  const midnight = currentTime(zone).startOf('day').toMillis();
  const days = useMemo(() => {
    const today = DateTime.fromMillis(midnight, { zone });
    return Array.from({ length: BOOKABLE_DAYS }, (_, ahead) => today.plus({ days: ahead }));
  }, [midnight, zone]);
  const chosenIndex = days.findIndex((day) => isSameDate(day, chosen));
  const rateOn = (day: DateTime) =>
    variableRateSupported && location
      ? getCreditBackRateForLocationOnDay(location, dayIdOf(day))
      : undefined;

  return (
    <Strip
      accessibilityLabel="Date"
      data={days}
      keyExtractor={(day) => String(day.toMillis())}
      pitch={WIDTH + GAP}
      first={chosenIndex}
      initialNumToRender={3}
      maxToRenderPerBatch={7}
      windowSize={7}
      onScroll={({ nativeEvent }) => {
        // A strip that has scrolled to a chip may rest a fraction short of it.
        const day = days[Math.floor((nativeEvent.contentOffset.x + 1) / (WIDTH + GAP))];
        if (day) onScrollTo(day);
      }}
      renderItem={({ item, index }) => (
        <Day
          day={item}
          rate={rateOn(item)}
          isChosen={index === chosenIndex}
          onPress={() => onChoose(item)}
        />
      )}
    />
  );
}

type DayProps = { day: DateTime; rate?: number; isChosen: boolean; onPress: () => void };

function Day({ day, rate, isChosen, onPress }: DayProps) {
  const { accentColor, tileAction } = useTheme();
  const back = rate === undefined ? undefined : `${percent(rate)}% Back`;
  return (
    <Choice
      accessibilityLabel={[day.toFormat('EEEE, MMMM d'), back].filter(Boolean).join(', ')}
      isChosen={isChosen}
      onPress={onPress}
      style={styles.chip}
    >
      <Label color={isChosen ? 'white' : 'secondaryTextColor'}>{day.toFormat('EEE')}</Label>
      <Title color={isChosen ? 'white' : 'fontColor'}>{day.toFormat('dd')}</Title>
      {back && (
        <View style={[styles.badge, { backgroundColor: isChosen ? accentColor : tileAction }]}>
          <SubText color={isChosen ? 'accentTextColor' : 'fontColor'} style={styles.rate}>
            {back}
          </SubText>
        </View>
      )}
    </Choice>
  );
}

const styles = StyleSheet.create({
  chip: { gap: 10, width: WIDTH, height: 140, marginRight: GAP, borderRadius: 18 },
  badge: { marginTop: 2, paddingVertical: 6, paddingHorizontal: 9, borderRadius: 13 },
  rate: { fontFamily: fonts.bold },
});
