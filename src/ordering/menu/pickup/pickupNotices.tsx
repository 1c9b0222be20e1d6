// What the pickup page shows when the location takes no orders for the time.
import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { config } from '@/core/config';
import type { OrderSchedule } from '@/domain/catalog/orderSchedule';
import { militaryToTwelveHourLabel } from '@/domain/hours/openingHours';
import { capitalize } from '@/domain/labels';
import { type IconProps, WarningTriangle } from '@/ui/icons';
import { Seperator } from '@/ui/layout/separators';
import { fonts, SCREEN_WIDTH, spacing } from '@/ui/theme';
import { ResponsiveSize } from '@/ui/theme/responsive';
import { InfoText, Label, SectionTitle } from '@/ui/typography';
import { ClosedLocationIcon } from './ClosedLocationIcon';

type HoursProps = { schedule?: OrderSchedule };

export const ClosedNotice = ({ schedule }: HoursProps) => (
  <>
    <Notice
      icon={ClosedLocationIcon}
      title="Ordering is unavailable right now"
      text="Schedule a takeout order for an available time and date to continue."
    />
    {schedule && <HoursList schedule={schedule} />}
  </>
);

export const OutsideHoursNotice = ({ schedule }: HoursProps) =>
  schedule ? (
    <HoursList schedule={schedule} />
  ) : (
    <Notice
      icon={WarningTriangle}
      title="Hours Unavailable"
      text={`We're having trouble loading available hours for this restaurant. Please contact ${config.SUPPORT_EMAIL} if this error persists.`}
    />
  );

type NoticeProps = { icon: ComponentType<IconProps>; title: string; text: string };

const ICON_SIZE = 0.2 * SCREEN_WIDTH;

const Notice = ({ icon: Icon, title, text }: NoticeProps) => (
  <View style={styles.notice}>
    <Icon width={ICON_SIZE} height={ICON_SIZE} />
    <SectionTitle center style={styles.title}>
      {title}
    </SectionTitle>
    <InfoText center opacity={0.8} style={styles.text}>
      {text}
    </InfoText>
  </View>
);

const HoursList = ({ schedule }: Required<HoursProps>) => (
  <View style={styles.hours}>
    <Seperator style={styles.rule} />
    <SectionTitle accessibilityRole="header" style={styles.hoursTitle}>
      Hours
    </SectionTitle>
    {schedule.periods.map(({ day, timeRanges }, position) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: a day may have several periods.
      <View key={position} style={styles.period}>
        <Label style={styles.day}>{capitalize(day.toLowerCase())}</Label>
        <View style={styles.ranges}>
          {timeRanges.map(({ start, end }) => (
            <Label key={start + end}>
              {militaryToTwelveHourLabel(start)} - {militaryToTwelveHourLabel(end)}
            </Label>
          ))}
        </View>
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  notice: { alignItems: 'center', marginTop: 24, paddingHorizontal: spacing.screenPadding },
  title: { marginTop: 8 },
  text: { maxWidth: '80%', marginTop: 8, lineHeight: ResponsiveSize(20) },
  hours: { paddingHorizontal: spacing.screenPadding },
  rule: { marginVertical: 22 },
  hoursTitle: { marginBottom: 14 },
  period: { flexDirection: 'row', justifyContent: 'space-between', marginBottom: 12 },
  day: { fontFamily: fonts.bold },
  ranges: { alignItems: 'flex-end', gap: 12 },
});
