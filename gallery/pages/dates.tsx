/*
 * Shows a typed date field and three date pickers, with the chosen values held in the state of one
 * component. The typed field works on raw text and an error, while the pickers work on Date
 * objects and get their visible text ready made through maskedValue. Both of the enabled pickers
 * format that text in a named zone, so the reader's own time zone doesn't change it.
 */
import { DateTime } from 'luxon';
import { useState } from 'react';
import { DateInputField } from '@/ui/dates/DateInputField';
import { DatePickerField } from '@/ui/dates/DatePickerField';
import { Section } from '../frame';

export function Dates() {
  const [typed, setTyped] = useState('');
  // Undefined stands for no error. The field sets it through setValidationError, and the next
  // change of the text clears it, so an old message doesn't stay beside new input.
  const [error, setError] = useState<string>();
  // Noon in UTC, formatted in UTC, gives 04/30/1990 wherever the page is opened. Formatting in the
  // local zone could move the day.
  const [day, setDay] = useState(new Date('1990-04-30T12:00:00Z'));
  // New York is four hours behind UTC in June, so this shows as "June 1, 2:30 PM". It lies between
  // the picker's minimum and maximum.
  const [delivery, setDelivery] = useState(new Date('2030-06-01T18:30:00Z'));
  return (
    <>
      <Section title="Typed">
        <DateInputField
          label="Birthday"
          country="US"
          disableFutureDates
          value={typed}
          validationError={error}
          setValidationError={setError}
          onChangeValue={(_, text) => {
            setTyped(text);
            setError(undefined);
          }}
        />
      </Section>
      <Section title="Chosen">
        <DatePickerField
          label="Birthday"
          value={day}
          maskedValue={DateTime.fromJSDate(day, { zone: 'UTC' }).toFormat('MM/dd/yyyy')}
          onChange={setDay}
        />
        <DatePickerField
          label="Deliver the gift"
          mode="datetime"
          timeZoneName="America/New_York"
          minimumDate={new Date('2030-05-30T16:07:00Z')}
          maximumDate={new Date('2031-01-01T00:00:00Z')}
          value={delivery}
          maskedValue={DateTime.fromJSDate(delivery, { zone: 'America/New_York' }).toFormat(
            'MMMM d, h:mm a',
          )}
          onChange={setDelivery}
        />
        <DatePickerField disabled label="Member since" maskedValue="May 2021" onChange={setDay} />
      </Section>
    </>
  );
}
