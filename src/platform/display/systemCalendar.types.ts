import type { ReactElement } from 'react';

export type TimeChoice = {
  mode: 'date' | 'datetime';
  /** Chosen at first. */
  value: Date;
  minimumDate?: Date;
  maximumDate?: Date;
  timeZoneName?: string;
};

/** Android asks in dialogs of its own, and only the days in them have bounds. */
export type CalendarDialogs = {
  /** Gives nothing when the member cancels. */
  open(choice: TimeChoice): Promise<Date | undefined>;
  close(): void;
};

/** An iPhone draws its calendar where the app puts it. */
export type InlineCalendar = (
  props: TimeChoice & {
    locale?: string;
    themeVariant: 'dark' | 'light';
    onChange: (time: Date) => void;
  },
) => ReactElement;
