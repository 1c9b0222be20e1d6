import type { CalendarDialogs, InlineCalendar } from './systemCalendar.types';

export const calendarDialogs: CalendarDialogs | undefined = undefined;

export const SystemCalendar: InlineCalendar | undefined = undefined;
