/*
 * Shows the opening hours in a block that folds. Hours are part of a detailed location only, so a
 * plain one goes to Awaited, which asks for the details and shows a skeleton or an offer to retry.
 * A detailed one goes to Hours, which works out the current status in the location's time zone and
 * lists the days beneath it.
 */
import { StyleSheet, View } from 'react-native';
import { currentTime } from '@/core/clock';
import { useTracking } from '@/core/events/tracking';
import { useCurrentTime } from '@/core/hooks/useCurrentTime';
import {
  type DetailedLocation,
  isDetailedLocation,
} from '@/domain/detailedLocation/detailedLocation';
import { useDetailedLocation } from '@/domain/detailedLocation/detailedLocationQuery';
import type { Location } from '@/domain/entities';
import {
  getCurrentStatus,
  militaryToTwelveHourLabel,
  type OpeningHoursDay,
} from '@/domain/hours/openingHours';
import { capitalize } from '@/domain/labels';
import { Skeleton } from '@/ui/feedback/Skeleton';
import { fonts } from '@/ui/theme';
import { ResponsiveSize } from '@/ui/theme/responsive';
import { BaseText, Bold, Label, SubText } from '@/ui/typography';
import { OpeningHoursCollapsableBlock } from './CollapsableBlock';

const DEFAULT_ZONE = 'America/Chicago';

/** Whether the location is open now. It unfolds to the hours of the week. */
export const OpenHoursBlock = ({ location }: { location: Location }) =>
  isDetailedLocation(location) ? <Hours location={location} /> : <Awaited id={location.id} />;

/**
 * Takes only the error and the refetch from the query, never its data. The hours appear once the
 * parent passes down a location that isDetailedLocation accepts.
 */
function Awaited({ id }: { id: number }) {
  const { error, refetch } = useDetailedLocation(id);
  // There are no days to unfold here, so the block's toggle serves as the retry button.
  if (error)
    return (
      <OpeningHoursCollapsableBlock
        title={
          <Label color="secondaryTextColor">
            Hours didn’t load. <Bold>Tap to try again.</Bold>
          </Label>
        }
        onToggle={() => refetch()}
      />
    );
  return (
    <OpeningHoursCollapsableBlock
      title={
        <View role="progressbar" aria-label="Loading the hours">
          <Skeleton layout={[{ width: 200, height: 20 }]} />
        </View>
      }
    />
  );
}

function Hours({ location }: { location: DetailedLocation }) {
  const { log } = useTracking();
  // The status depends on the time of rendering, so this hook is called for its renders and its
  // result is ignored.
  useCurrentTime();
  const hours = location.getOpeningHours();
  // The first entry is taken as today, as in DaysOfWeek. With an empty list it is undefined and
  // the special day flags stay off.
  const [today] = hours;
  // `||` also replaces an empty time zone, where `??` would let it through.
  const zone = location.location.timezone || DEFAULT_ZONE;
  // Only unfolding is logged; folding the block again sends nothing. The note names the same zone
  // that the status was worked out in.
  return (
    <OpeningHoursCollapsableBlock
      status={getCurrentStatus(hours, zone)}
      isSpecialDay={Boolean(today?.specialLabel)}
      isConfirmedSpecialDay={today?.isSpecialConfirmed}
      onToggle={(isOpen) =>
        isOpen && log('view_location_hours', { project_location_id: location.id })
      }
    >
      <DaysOfWeek hours={hours} />
      <SubText color="secondaryTextColor" style={styles.note}>
        {`Hours displayed are ${currentTime(zone).toFormat('ZZZZ')}.  Holidays may affect hours`}
      </SubText>
    </OpeningHoursCollapsableBlock>
  );
}

/** Today comes first. */
export const DaysOfWeek = ({ hours }: { hours: OpeningHoursDay[] }) =>
  hours.map((day, index) => <Day key={day.day} {...day} isToday={index === 0} />);

/**
 * A day without time ranges reads as closed. A special label adds a line below the times:
 * confirmed hours are accented and called holiday hours, unconfirmed ones keep the normal colour
 * and only warn that they might differ. The start of a range is its key, so no two ranges of a day
 * may share one.
 */
function Day(props: OpeningHoursDay & { isToday: boolean }) {
  const { day, timeRanges, specialLabel, isSpecialConfirmed, isToday } = props;
  const weight = isToday && styles.bold;
  return (
    <View style={styles.day}>
      <Label style={weight}>{capitalize(day)}</Label>
      <View style={styles.times}>
        {timeRanges.map(({ start, end }) => (
          <Label
            key={start}
            color={isSpecialConfirmed ? 'accentColor' : 'fontColor'}
            style={weight}
          >
            {militaryToTwelveHourLabel(start)} - {militaryToTwelveHourLabel(end)}
          </Label>
        ))}
        {timeRanges.length === 0 && (
          <Label color="secondaryTextColor" style={weight}>
            Closed
          </Label>
        )}
        {specialLabel ? (
          <BaseText
            color={isSpecialConfirmed ? 'accentColor' : 'placeholderColor'}
            style={styles.special}
          >
            {isSpecialConfirmed ? 'Holiday hours' : 'Hours might differ'}
          </BaseText>
        ) : null}
      </View>
    </View>
  );
}

/**
 * The negative margin on the special line takes 4 off the gap of 8, which ties it more closely to
 * the times above.
 */
const styles = StyleSheet.create({
  day: { flexDirection: 'row', justifyContent: 'space-between', marginBottom: 16 },
  times: { alignItems: 'flex-end', gap: 8 },
  bold: { fontFamily: fonts.bold },
  special: { marginTop: -4, fontSize: ResponsiveSize(10) },
  note: { lineHeight: 16 },
});
