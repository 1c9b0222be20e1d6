// The app's map, or with "?plain" its yardstick: the bare map view, the bare index and bare markers.
import { registerRootComponent } from 'expo';
import { useEffect, useRef, useState } from 'react';
import { Text, View } from 'react-native';
import { Provider as StoreProvider } from 'react-redux';
import Supercluster, { type PointFeature } from 'supercluster';
import type { Location } from '@/domain/entities';
import type { Region } from '@/domain/position/GeoSpatialIndex';
import { LocationMap } from '@/locations/map/Map';
import { regionAround, regionToBounds, returnMapZoom } from '@/locations/map/mapRegions';
import { CLUSTERING, coordinateOf } from '@/locations/map/markers/markerIndex';
import { withMargin } from '@/locations/map/markers/useClustering';
import { MapView, Marker } from '@/platform/map/map';
import type { MapHandle } from '@/platform/map/map.types';
import { store } from '@/store/store';

declare global {
  interface Window {
    /** As text: the page is handed them before it starts. */
    locations: string;
    indexesBuilt: number;
    moveMap(region: Region): void;
  }
}

window.indexesBuilt = 0;
const { load } = Supercluster.prototype;
Supercluster.prototype.load = function (points) {
  window.indexesBuilt += 1;
  return load.call(this, points);
};

const locations: Location[] = JSON.parse(window.locations);
const start = regionAround({ latitude: 40.73, longitude: -73.99 }, 0.7);
const pin = require('@/assets/images/map/savora/yellow-marker.png');

function useMovedMap() {
  const map = useRef<MapHandle>(null);
  useEffect(() => {
    window.moveMap = (region) => map.current?.animateToRegion(region, 0);
  }, []);
  return map;
}

const OwnMap = () => (
  <LocationMap locations={locations} initialRegion={start} mapRef={useMovedMap()} />
);

const buildIndex = () =>
  new Supercluster(CLUSTERING).load(
    locations.map(({ id, location: { latitude = 0, longitude = 0 } }) => ({
      type: 'Feature',
      id,
      properties: {},
      geometry: { type: 'Point', coordinates: [longitude, latitude] },
    })),
  );

function PlainMap() {
  const [index] = useState(buildIndex);
  const [features, setFeatures] = useState<PointFeature<{ point_count?: number }>[]>([]);
  const cluster = (region: Region) => {
    const bounds = regionToBounds(region);
    const zoom = Math.round(returnMapZoom(region, bounds, 1, true));
    setFeatures(index.getClusters(withMargin(bounds), zoom));
  };
  return (
    <MapView
      ref={useMovedMap()}
      initialRegion={start}
      interfaceStyle="light"
      customMapStyle={[]}
      backend=""
      onRegionChangeComplete={cluster}
      style={{ flex: 1 }}
    >
      {features.map((feature) => {
        const count = feature.properties.point_count;
        const id = `${feature.id} ${count}`;
        return (
          <Marker key={id} identifier={id} coordinate={coordinateOf(feature)} image={pin}>
            {count && <Text>{count}</Text>}
          </Marker>
        );
      })}
    </MapView>
  );
}

registerRootComponent(() => (
  <StoreProvider store={store}>
    <View style={{ flex: 1 }}>
      <Text>Moving map</Text>
      {window.location.search === '?plain' ? <PlainMap /> : <OwnMap />}
    </View>
  </StoreProvider>
));
