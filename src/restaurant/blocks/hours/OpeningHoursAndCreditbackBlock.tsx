/*
 * Puts the opening hours and the cash back week of a location into one titled section.
 */
import type { Ref } from 'react';
import type { View } from 'react-native';
import { hasOpeningHours, isDetailedLocation } from '@/domain/detailedLocation/detailedLocation';
import type { Location } from '@/domain/entities';
import { Section } from '../Section';
import { CreditbackSchedulePreview } from './CreditbackSchedulePreview';
import { OpenHoursBlock } from './OpenHoursBlock';

type Props = { location: Location; ref?: Ref<View> };

export function OpeningHoursAndCreditbackBlock({ location, ref }: Props) {
  // A location without its details can't tell yet, so it counts as having hours. Only a detailed
  // one without any drops the block and the shorter title takes over.
  const mayHaveHours = hasOpeningHours(location) || !isDetailedLocation(location);
  return (
    <Section ref={ref} title={mayHaveHours ? 'Hours & Savora Cash Back' : 'Savora Cash Back'}>
      {mayHaveHours && <OpenHoursBlock location={location} />}
      <CreditbackSchedulePreview location={location} />
    </Section>
  );
}
