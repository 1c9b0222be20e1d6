import { NewsTile } from '../news/NewsTile';
import { LocationIconInHand } from './logos';

export const LocationNewsTile = () => (
  <NewsTile
    title="ENABLE LOCATION SHARING"
    description="Unlock the best local recommendations"
    secondarySubtext="Tap to edit your preferences"
    logo={<LocationIconInHand />}
  />
);
