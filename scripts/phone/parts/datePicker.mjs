const DAY = 86_400_000;

/** The day after the one that is chosen at first. */
const tappedDay = ({ value, maximumDate = Number.POSITIVE_INFINITY }) =>
  Math.min(value + DAY, maximumDate);

function check({ timeZoneName, ...times }) {
  for (const [name, time] of Object.entries(times))
    if (time !== undefined && !Number.isFinite(time)) throw new Error(`The ${name} is ${time}`);
  // With a name that they don't know both systems take the phone's own zone.
  if (timeZoneName) new Intl.DateTimeFormat('en', { timeZone: timeZoneName });
}

// Android's dialogs.
export const modules = ({ screen }) => ({
  RNCDatePicker: {
    open({ value, minimumDate, maximumDate, timeZoneName }) {
      check({ value, minimumDate, maximumDate, timeZoneName });
      return new Promise((resolve) => {
        // A second dialog only changes the date in the first, and is never answered.
        if (screen.dialog) return;
        screen.dialog = (label) => {
          // The rows' word for its "OK".
          if (label !== 'Confirm') return false;
          screen.dialog = undefined;
          resolve({ action: 'dateSetAction', timestamp: tappedDay({ value, maximumDate }) });
          return true;
        };
      });
    },
    dismiss: async () => false,
  },
  RNCTimePicker: {
    async open({ value, timeZoneName }) {
      check({ value, timeZoneName });
      return { action: 'timeSetAction', timestamp: value };
    },
    dismiss: async () => false,
  },
});

// An iPhone's calendar.
export const views = {
  RNDateTimePicker: {
    mounted(view, { screen }) {
      const { date, minimumDate, maximumDate, timeZoneName } = view.props;
      check({ date, minimumDate, maximumDate, timeZoneName });
      screen.fire(view, 'topChange', { timestamp: tappedDay({ value: date, maximumDate }) });
      screen.fire(view, 'topPickerDismiss');
    },
  },
};
