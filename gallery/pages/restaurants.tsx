/*
 * Shows the tiles, badges and lists that present restaurants and brands, filled with records from
 * the store's helpers. Most variants are made by spreading a stored location and overriding a few
 * fields, which leaves the stored record unchanged. Two pieces of state exist: how many locations
 * the growing list shows, and how often the brand button was pressed. Elsewhere a press leads to a
 * handler that does nothing.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getAllBrands, getAllLocations } from '@/domain/storeHooks';
import { BrandActionBar } from '@/locations/tiles/BrandActionBar';
import {
  BrandButton,
  BrandButtonPlaceholder,
  BrandButtonText,
  BrandTagText,
} from '@/locations/tiles/BrandButton';
import { BrandList } from '@/locations/tiles/BrandList';
import { CreditBackBadge, RewardBadge } from '@/locations/tiles/badges';
import { EmptySearchResults } from '@/locations/tiles/EmptySearchResults';
import { ExpandingLocationsList } from '@/locations/tiles/ExpandingLocationsList';
import { FirstVisitOfferRow, FirstVisitOfferTile } from '@/locations/tiles/FirstVisitOfferTile';
import { BrandAveragePrice, LocationMetadata } from '@/locations/tiles/LocationMetadata';
import { LocationTile } from '@/locations/tiles/LocationTile';
import { Seperator } from '@/ui/layout/separators';
import { UniversalTile } from '@/ui/tiles/UniversalTile';
import { Caption, Section } from '../frame';

/**
 * Stands in where a component wants a press handler but the page has nothing to show for it.
 */
const nothing = () => {};
/**
 * Spread after the location, so these flags win over what the record says. The second action bar
 * sets menuSupported to false after this spread, and the last value counts: reservations stay on,
 * the menu goes off.
 */
const everything = { reservationsSupported: true, menuSupported: true };
/**
 * The amounts are part of a finished text here, while FirstVisitOfferRow gets them as the numbers
 * 10 and 30.
 */
const offer = { amountLabel: '$10 off $30+', details: 'On your first visit, any day of the week.' };

/**
 * Needs at least two locations, and draws nothing at all with fewer.
 */
export function Restaurants() {
  const locations = getAllLocations();
  // The growing list gets the first three locations and the full length, so it can tell that there
  // are more. It raises the count through setCount. A count beyond the end does no harm, because
  // slice stops there: 23 of ten locations gives ten.
  const [count, setCount] = useState(3);
  const brands = getAllBrands();
  const [brand] = brands;
  // Shown in a caption under the button, so that a press has a visible result.
  const [presses, setPresses] = useState(0);
  const [first, second] = locations;
  // This return must stay below the state hooks. React matches hooks by their order, so one that
  // was skipped while the list is short and called later would break the rendering. The check also
  // lets TypeScript treat both locations as defined from here on.
  if (!first || !second) return null;
  // A copy of the first location with a very long name and address, to show how a tile copes when
  // the chevron and the directions need room as well. The other fields, such as the id, are still
  // those of the first location.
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
        <BrandButtonText>{first.name}</BrandButtonText>
        <BrandTagText>{first.tags[0]?.name}</BrandTagText>
      </Section>
      <Section title="In one line">
        <LocationMetadata location={first} openStatus="open" />
        <LocationMetadata location={second} openStatus="closeSoon" />
        <LocationMetadata location={{ ...first, rating: 4.26 }} dayLabel="Wednesday" />
        <BrandAveragePrice value="high" />
      </Section>
      <Section title="Brands with their tags, and one that is loading">
        <BrandList showBrandTags showChevron brands={brands.slice(0, 2)} onPress={nothing} />
        <BrandButtonPlaceholder />
      </Section>
      <Section title="What can be done there">
        <BrandActionBar brand={brand} location={{ ...first, ...everything }} />
        <BrandActionBar
          brand={brand}
          location={{ ...first, ...everything, menuSupported: false }}
        />
      </Section>
      <Section title="Rewards">
        <View style={styles.badges}>
          <RewardBadge label="$10 off" />
          <RewardBadge label="First visit" highlight />
          <CreditBackBadge label="10% Back" />
          <CreditBackBadge label="25% Back" shimmer />
          <RewardBadge label="$10 off" large translucent />
          <CreditBackBadge label="25% Back" large translucent shimmer />
        </View>
        <FirstVisitOfferRow amount={10} minimumSpend={30} onPress={nothing} />
        <FirstVisitOfferTile offer={offer} onPress={nothing} />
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

/**
 * Wrapping lets the six badges continue on a further line when the section is too narrow for them.
 */
const styles = StyleSheet.create({ badges: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 } });
