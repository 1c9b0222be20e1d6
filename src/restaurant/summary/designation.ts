import type { DetailedLocation } from '@/domain/detailedLocation/detailedLocation';
import type { Theme } from '@/ui/theme';
import { isBoosted } from '../boostedRate';

export type Designations = Partial<
  Pick<
    DetailedLocation,
    'isAwardWinner' | 'isHighestRated' | 'isMostVisited' | 'isSecretGem' | 'isNewDiscovery'
  >
> & { currentCreditBackRate: number };

export function getDesignationTitle(location: Designations): string | undefined {
  if (isBoosted(location.currentCreditBackRate)) return 'Savora Pick';
  if (location.isAwardWinner) return 'Award winning';
  if (location.isHighestRated) return 'Highly Rated';
  if (location.isMostVisited) return 'Most visited';
  if (location.isSecretGem) return 'Secret Gem';
  if (location.isNewDiscovery) return 'New Discovery';
  return undefined;
}

/** A newcomer's wreaths are green, whatever its title. */
export function getDesignationColor(
  location: Designations,
  theme: Pick<Theme, 'yellow' | 'darkGreen' | 'fontColor'>,
): string {
  if (isBoosted(location.currentCreditBackRate)) return theme.yellow;
  if (location.isNewDiscovery) return theme.darkGreen;
  return location.isAwardWinner ? theme.fontColor : theme.yellow;
}
