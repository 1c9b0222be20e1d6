/*
 * Combines a part of the day and a weekday into one OpenAt value that the parent holds. Each press
 * goes through chooseDayPart or chooseDay, so onSelectOpen gets the whole new value and not just
 * the part that changed.
 */
import { memo } from 'react';
import { getDayOfWeek } from '@/domain/hours/weekdays';
import type { OpenAt } from '@/domain/search/searchConfig';
import { Filter } from '@/ui/fields/OptionFilter';
import {
  ClockIcon,
  CloudyMoonIcon,
  CoffeeMugIcon,
  ForkAndKnifeIcon,
  NoodlesIcon,
} from '@/ui/icons';
import { DaySelector } from './DaySelector';
import { chooseDay, chooseDayPart } from './openChoice';
import { PillContent } from './PillContent';

const options: { label: string; value: NonNullable<OpenAt['dayPart']>; Icon: typeof ClockIcon }[] =
  [
    { label: 'Now', value: 'now', Icon: ClockIcon },
    { label: 'Breakfast', value: 'breakfast', Icon: CoffeeMugIcon },
    { label: 'Lunch', value: 'lunch', Icon: NoodlesIcon },
    { label: 'Dinner', value: 'dinner', Icon: ForkAndKnifeIcon },
    { label: 'Late Night', value: 'late_night', Icon: CloudyMoonIcon },
  ];

/**
 * Undefined means that the filter is off; that happens when the chosen part of the day is pressed
 * again.
 */
type OpenFilterProps = { selectedOpen?: OpenAt; onSelectOpen: (openAt?: OpenAt) => void };

/**
 * On a Tuesday, "Lunch" gives lunch on TUESDAY, whichever day was chosen before. Pressing Saturday
 * then keeps lunch, whereas after "Now" it leaves the day alone.
 */
export const OpenFilter = memo(({ selectedOpen, onSelectOpen }: OpenFilterProps) => (
  <>
    <Filter
      title="Open"
      layout="row"
      noOfColumns={2}
      optionStyle={{ width: '48.5%' }}
      options={options}
      selectedOption={selectedOpen?.dayPart}
      onSelectOption={(dayPart) => onSelectOpen(chooseDayPart(dayPart, getDayOfWeek()))}
    >
      {({ label, Icon }, isSelected) => (
        <PillContent label={label} Icon={Icon} isSelected={isSelected} />
      )}
    </Filter>
    <DaySelector
      value={selectedOpen?.day}
      onChangeValue={(day) => onSelectOpen(chooseDay(day, selectedOpen))}
    />
  </>
));
