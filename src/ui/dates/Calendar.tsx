import type { DateTime } from 'luxon';
import { useId, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { currentTime } from '@/core/clock';
import { ChevronDownIcon, ChevronLeftIcon, ChevronRightIcon, ChevronUpIcon } from '../icons';
import { Touchable } from '../Touchable';
import { useTheme } from '../theme';
import { Heading, InfoText } from '../typography';
import { Choice, ChoiceGroup, ChoiceScroller } from './ChoiceGroup';
import { type Bounds, isDayOpen, timesOf, weeksOf, within } from './calendar';

type ChoosingProps = {
  chosen: DateTime;
  bounds: Bounds;
  choose: (time: DateTime) => void;
};

type CalendarProps = ChoosingProps & { mode: 'date' | 'datetime' };

/** For browsers, which have no calendar that fits in here. */
export function Calendar({ mode, chosen, bounds, ...props }: CalendarProps) {
  const [month, setMonth] = useState(chosen);
  const [isChoosingYear, setChoosingYear] = useState(false);
  const choose = (time: DateTime) => {
    props.choose(time);
    setMonth(within(time, bounds));
  };
  return (
    <>
      <MonthBar {...{ month, setMonth, bounds, isChoosingYear, setChoosingYear }} />
      {isChoosingYear ? (
        <Years
          {...{ chosen, bounds, choose }}
          onPress={(year) => {
            choose(year);
            setChoosingYear(false);
          }}
        />
      ) : (
        <Days {...{ month, chosen, bounds, choose }} />
      )}
      {mode === 'datetime' && (
        <>
          <Times unit="hour" {...{ chosen, bounds, choose }} />
          <Times unit="minute" {...{ chosen, bounds, choose }} />
        </>
      )}
    </>
  );
}

type MonthBarProps = {
  month: DateTime;
  setMonth: (month: DateTime) => void;
  bounds: Bounds;
  isChoosingYear: boolean;
  setChoosingYear: (isChoosing: boolean) => void;
};

function MonthBar({ month, setMonth, bounds, isChoosingYear, setChoosingYear }: MonthBarProps) {
  const { fontColor } = useTheme();
  const previous = month.startOf('month').minus({ days: 1 });
  const next = month.endOf('month').plus({ days: 1 });
  const Chevron = isChoosingYear ? ChevronUpIcon : ChevronDownIcon;
  const step = (label: string, to: DateTime, Icon: typeof ChevronLeftIcon) => {
    const disabled = isChoosingYear || !isDayOpen(to, bounds);
    return (
      <Touchable
        accessibilityRole="button"
        accessibilityLabel={label}
        disabled={disabled}
        onPress={() => setMonth(to)}
        style={[styles.step, disabled && styles.faint]}
      >
        <Icon width={14} height={14} fill={fontColor} />
      </Touchable>
    );
  };
  return (
    <View style={styles.monthBar}>
      <Touchable
        accessibilityRole="button"
        accessibilityHint="Select to choose a year"
        aria-expanded={isChoosingYear}
        onPress={() => setChoosingYear(!isChoosingYear)}
        style={styles.month}
      >
        <Heading>{month.toFormat('LLLL yyyy')}</Heading>
        <Chevron width={10} height={10} fill={fontColor} />
      </Touchable>
      {step('Previous month', previous, ChevronLeftIcon)}
      {step('Next month', next, ChevronRightIcon)}
    </View>
  );
}

function Days({ month, chosen, bounds, choose }: ChoosingProps & { month: DateTime }) {
  const id = useId();
  const weeks = weeksOf(month);
  const today = currentTime(month.zoneName ?? undefined);
  const idOf = (day: DateTime) => `${id}${day.toISODate()}`;
  return (
    <View style={styles.choices}>
      <View style={styles.week} aria-hidden>
        {(weeks[1] ?? []).map((day) => (
          <InfoText key={day?.weekday} center color="secondaryTextColor" style={styles.weekday}>
            {day?.toFormat('ccc')}
          </InfoText>
        ))}
      </View>
      <ChoiceGroup
        label="Day"
        chosenId={idOf(chosen)}
        perRow={7}
        move={(days) => choose(chosen.plus({ days }))}
      >
        {weeks.map((week) => (
          <View key={week.find(Boolean)?.day} style={styles.week}>
            {week.map((day, weekday) =>
              day ? (
                <Choice
                  key={day.day}
                  id={idOf(day)}
                  label={day.toFormat('cccc, LLLL d')}
                  text={String(day.day)}
                  isChosen={day.hasSame(chosen, 'day')}
                  isMarked={day.hasSame(today, 'day')}
                  disabled={!isDayOpen(day, bounds)}
                  onPress={() =>
                    choose(chosen.set({ year: day.year, month: day.month, day: day.day }))
                  }
                  style={styles.day}
                />
              ) : (
                // biome-ignore lint/suspicious/noArrayIndexKey: an empty place is its weekday.
                <View key={`empty ${weekday}`} style={styles.day} />
              ),
            )}
          </View>
        ))}
      </ChoiceGroup>
    </View>
  );
}

const YEARS_IN_ROW = 4;
const YEAR_HEIGHT = 48;

type YearsProps = ChoosingProps & { onPress: (year: DateTime) => void };

function Years({ chosen, bounds, choose, onPress }: YearsProps) {
  const id = useId();
  const first = bounds.earliest?.year ?? 1900;
  const last = bounds.latest?.year ?? chosen.year + 10;
  const row = Math.floor((chosen.year - first) / YEARS_IN_ROW);
  return (
    <ChoiceScroller offset={(row - 2) * YEAR_HEIGHT} style={styles.choices}>
      <ChoiceGroup
        label="Year"
        chosenId={`${id}${chosen.year}`}
        perRow={YEARS_IN_ROW}
        move={(years) => choose(chosen.plus({ years }))}
      >
        <View style={styles.yearGrid}>
          {Array.from({ length: last - first + 1 }, (_, index) => first + index).map((year) => (
            <Choice
              key={year}
              id={`${id}${year}`}
              text={String(year)}
              isChosen={year === chosen.year}
              onPress={() => onPress(chosen.set({ year }))}
              style={styles.year}
            />
          ))}
        </View>
      </ChoiceGroup>
    </ChoiceScroller>
  );
}

const timeRows = {
  hour: { label: 'Hour', format: 'h a', spoken: 'h a', width: 80 },
  minute: { label: 'Minute', format: ':mm', spoken: 'h:mm a', width: 53 },
} as const;

/** The hours of the chosen day, or the minutes of the chosen hour. */
function Times({ unit, chosen, bounds, choose }: ChoosingProps & { unit: 'hour' | 'minute' }) {
  const id = useId();
  const { label, format, spoken, width } = timeRows[unit];
  const times = timesOf(chosen, unit, bounds);
  const index = times.findLastIndex((time) => time <= chosen);
  const pick = (time?: DateTime) =>
    time && choose(unit === 'hour' ? time.plus({ minutes: chosen.minute }) : time);
  return (
    <ChoiceScroller horizontal offset={(index - 1) * width} style={styles.times}>
      <ChoiceGroup
        label={label}
        chosenId={id + index}
        perRow={1}
        move={(places) => pick(times[index + places])}
      >
        <View style={styles.timeRow}>
          {times.map((time, place) => (
            <Choice
              key={time.toMillis()}
              id={id + place}
              label={time.toFormat(spoken)}
              text={time.toFormat(format)}
              isChosen={place === index}
              onPress={() => pick(time)}
              style={[styles.time, { width }]}
            />
          ))}
        </View>
      </ChoiceGroup>
    </ChoiceScroller>
  );
}

const styles = StyleSheet.create({
  monthBar: { flexDirection: 'row', alignItems: 'center', padding: 12, paddingLeft: 24 },
  month: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 44 },
  step: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  faint: { opacity: 0.3 },
  week: { flexDirection: 'row', justifyContent: 'space-around', paddingHorizontal: 12 },
  weekday: { width: 44, marginBottom: 6 },
  day: { width: 44, height: 44, flexShrink: 1 },
  // Room for six weeks, so that nothing moves from month to month.
  choices: { flexGrow: 0, height: 290 },
  yearGrid: { flexDirection: 'row', flexWrap: 'wrap', paddingHorizontal: 12 },
  year: { width: `${100 / YEARS_IN_ROW}%`, height: YEAR_HEIGHT },
  times: { flexGrow: 0, marginTop: 4 },
  timeRow: { flexDirection: 'row', paddingHorizontal: 12 },
  time: { height: 44 },
});
