import { readdirSync } from 'node:fs';

/** What `plugins/withMapMarkers.js` puts among Android's resources. */
const drawables = readdirSync(
  new URL('../../../src/assets/images/map/savora', import.meta.url),
).map((file) => file.replace('.png', '').replaceAll('-', '_'));

const regions = new Map();
/** The maps that Android has taken off its window. */
const detached = new Set();
/** Each map's markers. */
const orders = new Map();

function show(view, region, { screen }) {
  if (detached.has(view.tag)) return;
  const { latitude, longitude, latitudeDelta, longitudeDelta } = region;
  if (![latitude, longitude, latitudeDelta, longitudeDelta].every(Number.isFinite))
    throw new Error(`Invalid Region ${JSON.stringify(region)}`);
  if (latitudeDelta < 0) throw new Error('southern latitude exceeds northern latitude');
  regions.set(view.tag, region);
  screen.fire(view, 'topRegionChangeComplete', { region });
}

export function modules({ screen }) {
  for (const former of [regions, detached, orders]) former.clear();
  return {
    RNMapsAirModule: {
      async getCamera(tag) {
        const region = regions.get(tag);
        if (!region) throw new Error('Cannot get camera position because map view is null');
        const { latitude, longitude, latitudeDelta, heading = 0 } = region;
        const zoom = -Math.log2(latitudeDelta);
        return { center: { latitude, longitude }, heading, pitch: 0, zoom };
      },
      async getCoordinateForPoint(tag, { x, y }) {
        const region = regions.get(tag);
        const view = screen.views().find((one) => one.tag === tag);
        if (!region || !view) throw new Error('AirMapView not found');
        const { width, height } = screen.measure(view);
        return {
          latitude: region.latitude + (0.5 - y / height) * region.latitudeDelta,
          longitude: region.longitude + (x / width - 0.5) * region.longitudeDelta,
        };
      },
    },
  };
}

/** What Android moves among a map's markers while that is off the window stays on it for good. */
function checkOrder({ tag, children }, { fail }) {
  const before = orders.get(tag) ?? [];
  const now = children.map((marker) => marker.tag);
  orders.set(tag, now);
  const kept = now.filter((marker) => before.includes(marker));
  if (kept.join() !== before.filter((marker) => now.includes(marker)).join())
    fail('The markers of the map change places');
}

export const views = {
  RNMapsMapView: {
    changed: checkOrder,
    // It fits in the whole region, and so shows a little more. It tells so before React has drawn again.
    mounted(view, phone) {
      phone.screen.fire(view, 'topMapReady');
      const { initialRegion } = view.props;
      const latitudeDelta = 1.001 * initialRegion.latitudeDelta;
      show(view, { ...initialRegion, latitudeDelta, heading: 0 }, phone);
    },
    detached: ({ tag }) => detached.add(tag),
    // It is made anew, and shows what it showed before. A move that was asked for meanwhile is lost.
    attached(view, phone) {
      detached.delete(view.tag);
      phone.later(() => {
        phone.screen.fire(view, 'topMapReady');
        show(view, regions.get(view.tag) ?? view.props.initialRegion, phone);
      });
    },
    commands: {
      animateToRegion: (view, [region], phone) => show(view, JSON.parse(region), phone),
      setCamera(view, [camera], phone) {
        const { center, zoom, heading } = JSON.parse(camera);
        const { latitudeDelta, longitudeDelta } = regions.get(view.tag);
        const scale = 2 ** -zoom / latitudeDelta;
        const deltas = { latitudeDelta: 2 ** -zoom, longitudeDelta: scale * longitudeDelta };
        show(view, { ...center, ...deltas, heading }, phone);
      },
      fitToCoordinates(view, [coordinates, edgePadding], phone) {
        const points = JSON.parse(coordinates);
        const { top, right, bottom, left } = JSON.parse(edgePadding);
        const { width, height } = phone.screen.measure(view);
        if (points.length === 0) throw new Error('no included points');
        if (left + right >= width || top + bottom >= height)
          throw new Error('View size is too small after padding is applied');
        const [latitude, latitudeDelta] = middleAndSpan(points.map((point) => point.latitude));
        const [longitude, longitudeDelta] = middleAndSpan(points.map((point) => point.longitude));
        show(view, { latitude, longitude, latitudeDelta, longitudeDelta }, phone);
      },
    },
  },
  RNMapsMarker: {
    mounted({ props: { image } }, { system }) {
      const name = image?.uri;
      if (system === 'android' && name && !name.includes(':') && !drawables.includes(name))
        throw new Error(`Resource ID #0x0 for the marker ${name}`);
    },
  },
};

/** The map on the screen, with what it shows. */
export function shownMap({ screen }) {
  const map = screen.views().find(({ name }) => name === 'RNMapsMapView');
  return { tag: map?.tag, region: regions.get(map?.tag) };
}

/** By the member's fingers. In degrees. */
export function turnMap(phone, heading) {
  const map = phone.screen.views().find(({ name }) => name === 'RNMapsMapView');
  show(map, { ...regions.get(map.tag), heading }, phone);
}

function middleAndSpan(values) {
  const [least, most] = [Math.min(...values), Math.max(...values)];
  return [(least + most) / 2, most - least];
}
