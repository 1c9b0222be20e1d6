import { useState } from 'react';
import { LocationCardCarousel } from './LocationCardCarousel';
import { useAffordableLocations } from './nearbyRestaurants';
import { getTimeOfDayCarouselConfig } from './timeOfDay';
import { VariantContainer } from './VariantContainer';
import type { PaySuccessVariantProps } from './variantProps';

/** Suggests where to go for the day's next meal or drink. */
export function NextStopVariant(props: PaySuccessVariantProps) {
  const { affordableLocations } = useAffordableLocations(props.balance);
  const [{ title, subtitle, openAt }] = useState(getTimeOfDayCarouselConfig);
  return (
    <VariantContainer {...props}>
      <LocationCardCarousel
        {...props}
        title={title}
        subtitle={subtitle}
        locations={affordableLocations}
        searchConfig={{ openAt }}
      />
    </VariantContainer>
  );
}
