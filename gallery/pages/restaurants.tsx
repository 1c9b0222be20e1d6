import { useState } from 'react';
import { getAllBrands, getAllLocations } from '@/domain/storeHooks';
import { BrandButton } from '@/locations/tiles/BrandButton';
import { EmptySearchResults } from '@/locations/tiles/EmptySearchResults';
import { ExpandingLocationsList } from '@/locations/tiles/ExpandingLocationsList';
import { LocationMetadata } from '@/locations/tiles/LocationMetadata';
import { LocationTile } from '@/locations/tiles/LocationTile';
import { Seperator } from '@/ui/layout/separators';
import { UniversalTile } from '@/ui/tiles/UniversalTile';
import { Caption, Section } from '../frame';

const nothing = () => {};

export function Restaurants() {
  const locations = getAllLocations();
  const [count, setCount] = useState(3);
  const [brand] = getAllBrands();
  const [presses, setPresses] = useState(0);
  const [first, second] = locations;
  if (!first || !second) return null;
  const longNamed = {
    ...first,
    name: 'The Old Lighthouse Keeper’s Seafood Kitchen and Raw Bar at the Pier',
    address: '1200 Northwestern Waterfront Promenade, San Buenaventura, CA',
  };
  return (
    <>
      <Section title="One restaurant">
        <LocationTile location={first} onPress={nothing} />
        <LocationTile location={second} onPress={nothing} showChevron />
        <LocationTile location={longNamed} onPress={nothing} showChevron showDirections />
      </Section>
      <Section title="One brand">
        <BrandButton brand={brand} onPress={() => setPresses(presses + 1)} showChevron />
        <Caption text={`Presses: ${presses}`} />
      </Section>
      <Section title="In one line">
        <LocationMetadata location={first} openStatus="open" />
        <LocationMetadata location={second} openStatus="closeSoon" />
        <LocationMetadata location={{ ...first, rating: 4.26 }} dayLabel="Wednesday" />
      </Section>
      <Section title="A list that grows">
        <ExpandingLocationsList
          showDirections
          locations={locations.slice(0, count)}
          totalLocationLength={locations.length}
          incrementCount={20}
          setLocationCount={setCount}
          onLocationPress={nothing}
          itemSeparator={<Seperator mv={14} />}
        />
      </Section>
      <Section title="The card of the balance">
        <UniversalTile onPress={nothing} />
        <Caption text="With offers and rewards" />
        <UniversalTile includeOffers includeRewards onPress={nothing} />
      </Section>
      <Section title="Nothing found">
        <EmptySearchResults />
      </Section>
    </>
  );
}
