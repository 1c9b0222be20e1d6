import DateTimePicker, { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { AppState, Platform, StyleSheet } from 'react-native';
import type { CalendarDialogs, InlineCalendar, TimeChoice } from './systemCalendar.types';

const ask = (mode: 'date' | 'time', choice: TimeChoice) =>
  new Promise<Date | undefined>((resolve) => {
    const cancel = () => resolve(undefined);
    // A dialog over an app that has left the screen would end the app.
    if (AppState.currentState !== 'active') cancel();
    else
      DateTimePickerAndroid.open({
        ...choice,
        mode,
        onValueChange: (_, time) => resolve(time),
        onDismiss: cancel,
        onError: cancel,
      });
  });

const dialogs: CalendarDialogs = {
  async open(choice) {
    const value = await ask('date', choice);
    return value && choice.mode === 'datetime' ? ask('time', { ...choice, value }) : value;
  },
  close() {
    for (const mode of ['date', 'time'] as const)
      DateTimePickerAndroid.dismiss(mode).catch(() => {});
  },
};

export const calendarDialogs = Platform.OS === 'android' ? dialogs : undefined;

// It also reports a "dismissal", after each tap on a day.
const Calendar: InlineCalendar = ({ onChange, ...choice }) => (
  <DateTimePicker
    {...choice}
    display="inline"
    onValueChange={(_, time) => onChange(time)}
    style={styles.calendar}
  />
);

export const SystemCalendar = Platform.OS === 'ios' ? Calendar : undefined;

const styles = StyleSheet.create({ calendar: { alignSelf: 'center' } });
