import { DateTime } from 'luxon';
import { type ComponentProps, useEffect, useState } from 'react';
import { Pressable, StyleSheet, Modal as SystemModal, View } from 'react-native';
import { currentTime } from '@/core/clock';
import { useLatest } from '@/core/hooks/useLatest';
import { calendarDialogs, SystemCalendar } from '@/platform/display/systemCalendar';
import type { CalendarDialogs } from '@/platform/display/systemCalendar.types';
import { Touchable } from '../Touchable';
import { fonts, useTheme } from '../theme';
import { Heading, type TextProps } from '../typography';
import { useBackPress } from '../useBackPress';
import { Calendar } from './Calendar';
import { type Bounds, within } from './calendar';

type PickerProps = {
  /** Chosen at first. The present moment when absent. */
  date?: Date;
  minimumDate?: Date;
  maximumDate?: Date;
  mode?: 'date' | 'datetime';
  /** The device's when absent. */
  timeZoneName?: string;
  /** Of the phone's calendar. */
  locale?: string;
  onConfirm: (date: Date) => void;
  onCancel: () => void;
  testID?: string;
};

export type DatePickerProps = PickerProps & { isVisible: boolean };

/** A calendar over the screen, for a day or for a day and its time. */
export function DatePicker({ isVisible, ...picker }: DatePickerProps) {
  if (calendarDialogs) return isVisible && <Dialogs {...picker} dialogs={calendarDialogs} />;
  return (
    <SystemModal visible={isVisible} transparent animationType="fade" aria-label="Choose a date">
      <Sheet {...picker} />
    </SystemModal>
  );
}

/** They are open for as long as this is mounted. */
function Dialogs({ dialogs, ...props }: PickerProps & { dialogs: CalendarDialogs }) {
  const latest = useLatest(props);
  useEffect(() => {
    let isMounted = true;
    const { mode = 'date', date = currentTime().toJSDate(), ...choice } = latest.current;
    dialogs.open({ ...choice, mode, value: date }).then((picked) => {
      if (!isMounted) return;
      const { onConfirm, onCancel, minimumDate, maximumDate } = latest.current;
      if (picked) onConfirm(within(picked, { earliest: minimumDate, latest: maximumDate }));
      else onCancel();
    });
    return () => {
      isMounted = false;
      dialogs.close();
    };
  }, [dialogs, latest]);
  return null;
}

function Sheet({
  date,
  minimumDate,
  maximumDate,
  mode = 'date',
  timeZoneName,
  locale,
  onConfirm,
  onCancel,
  testID,
}: PickerProps) {
  const { type, tileColor, insets } = useTheme();
  const read = (moment: Date) => DateTime.fromJSDate(moment, { zone: timeZoneName });
  const bounds: Bounds = {
    earliest: minimumDate && read(minimumDate),
    latest: maximumDate && read(maximumDate),
  };
  const [picked, setPicked] = useState<DateTime>(() => read(date ?? currentTime().toJSDate()));
  // The earliest time may move on while the member looks.
  const chosen = within(picked, bounds);

  useBackPress(() => {
    onCancel();
    return true;
  });

  return (
    <View style={styles.screen}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel="Cancel"
        onPress={onCancel}
        style={styles.backdrop}
      />
      <View
        testID={testID}
        style={[styles.sheet, { backgroundColor: tileColor, paddingBottom: insets.bottom + 20 }]}
      >
        {SystemCalendar ? (
          <SystemCalendar
            {...{ mode, minimumDate, maximumDate, timeZoneName, locale }}
            themeVariant={type === 'dark' ? 'dark' : 'light'}
            value={chosen.toJSDate()}
            onChange={(time) => setPicked(read(time))}
          />
        ) : (
          <Calendar {...{ mode, chosen, bounds }} choose={setPicked} />
        )}
        <CalenderConfirmContainer onPress={() => onConfirm(chosen.toJSDate())}>
          <CalenderConfirmButton>Confirm</CalenderConfirmButton>
        </CalenderConfirmContainer>
      </View>
    </View>
  );
}

export const CalenderConfirmContainer = ({
  style,
  ...touchable
}: ComponentProps<typeof Touchable>) => (
  <Touchable accessibilityRole="button" {...touchable} style={[styles.confirm, style]} />
);

export const CalenderConfirmButton = ({ style, ...text }: TextProps) => (
  <Heading {...text} style={[styles.confirmText, style]} />
);

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'flex-end' },
  backdrop: {
    ...StyleSheet.absoluteFill,
    backgroundColor: 'rgba(0, 0, 0, 0.6)',
    // It has the focus at first: that would draw a frame around the screen.
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  sheet: { borderTopLeftRadius: 20, borderTopRightRadius: 20 },
  confirm: {
    alignItems: 'center',
    marginTop: 12,
    paddingVertical: 25,
    borderTopWidth: 1,
    borderTopColor: 'rgba(255, 255, 255, 0.05)',
  },
  confirmText: { fontFamily: fonts.semibold },
});
