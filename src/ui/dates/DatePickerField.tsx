import { useState } from 'react';
import { currentTime } from '@/core/clock';
import { BasicFormField, type BasicFormFieldProps } from '../fields/FormTextField';
import { LockIcon } from '../icons';
import { DatePicker, type DatePickerProps } from './DatePicker';

type PickerSettings = Partial<
  Pick<DatePickerProps, 'mode' | 'minimumDate' | 'maximumDate' | 'timeZoneName' | 'locale'>
>;

type DatePickerFieldProps = PickerSettings &
  Omit<BasicFormFieldProps, 'value' | 'onChange'> & {
    /** Chosen when the calendar opens. */
    value?: Date | string;
    /** The date as the field shows it. */
    maskedValue?: string;
    onChange: (date: Date) => void;
    disabled?: boolean;
  };

/** A date that is chosen from a calendar. */
export function DatePickerField({
  value,
  maskedValue,
  onChange,
  disabled = false,
  mode = 'date',
  minimumDate,
  maximumDate = currentTime().toJSDate(),
  timeZoneName = 'UTC',
  locale,
  ...field
}: DatePickerFieldProps) {
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <BasicFormField
        editable={false}
        dimWhenDisabled={false}
        value={maskedValue}
        rightIcon={disabled ? LockIcon : undefined}
        onPress={disabled ? undefined : () => setOpen(true)}
        {...field}
      />
      <DatePicker
        testID="dateFieldPicker"
        isVisible={isOpen}
        date={value ? new Date(value) : undefined}
        {...{ mode, minimumDate, maximumDate, timeZoneName, locale }}
        onConfirm={(date) => {
          setOpen(false);
          requestAnimationFrame(() => onChange(date));
        }}
        onCancel={() => setOpen(false)}
      />
    </>
  );
}
