import type { Location } from '@/domain/entities';
import { CHECK_AVG_LOWER_BOUND } from '../success/paySuccessVariant';
import { LocationCardCarousel } from './LocationCardCarousel';
import { useAffordableLocations } from './nearbyRestaurants';
import { VariantContainer } from './VariantContainer';
import type { PaySuccessVariantProps } from './variantProps';

const averageBill = ({ checkAverage }: Location) =>
  checkAverage && `Avg bill ~$${CHECK_AVG_LOWER_BOUND[checkAverage]}`;

/** Suggests restaurants where the member's credit back covers a whole bill. */
export function CashBackVariant(props: PaySuccessVariantProps) {
  const { affordableTiers, affordableLocations } = useAffordableLocations(props.balance);
  return (
    <VariantContainer {...props}>
      <LocationCardCarousel
        {...props}
        title={`Make the most of your ${props.balance.format()}`}
        subtitle="Great meals you can cover with your total Cash Back"
        locations={affordableLocations}
        searchConfig={{ price: affordableTiers }}
        getBadgeLabel={averageBill}
      />
    </VariantContainer>
  );
}
