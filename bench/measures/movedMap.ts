import type { Page } from '@playwright/test';
import { selectAllLocations } from '@/domain/selectors';
import { regionAround } from '@/locations/map/mapRegions';
import { store } from '@/store/store';
import { buildPage } from '../../scripts/builds.mjs';
import { root } from '../../scripts/tools.mjs';
import { openPhone, startApp, timeDuring } from '../browser';
import { compare, type Measure } from '../measure';
import { storeCatalog } from '../node';

/** From a district into its streets, across town, and out over the whole city. */
const stops = [
  regionAround({ latitude: 40.73, longitude: -73.99 }, 0.04),
  regionAround({ latitude: 40.733, longitude: -74.002 }, 0.01),
  regionAround({ latitude: 40.755, longitude: -73.98 }, 0.02),
  regionAround({ latitude: 40.73, longitude: -73.99 }, 0.2),
];

export const measure: Measure = async ({ size, rounds }) => {
  if (!(await buildPage('bench/movingMap', 'dist/movingMap', { stdio: 'ignore' })))
    throw new Error('bench/movingMap could not be built');
  await storeCatalog(size);
  const locations = selectAllLocations(store.getState()).map(({ id, name, location }) => ({
    id,
    name,
    location,
  }));

  async function openMap(path: string) {
    const phone = await openPhone({ appFolder: `${root}dist/movingMap` });
    await phone.context.addInitScript((text) => {
      window.locations = text;
    }, JSON.stringify(locations));
    const { page } = await startApp(phone, 'Moving map', path);
    await page.addStyleTag({ path: require.resolve('leaflet/dist/leaflet.css') });
    await page.addStyleTag({ path: `${root}src/platform/map/map.css` });
    await page.getByRole('button').first().waitFor({ state: 'attached' });
    return page;
  }

  const [own, plain] = [await openMap(''), await openMap('?plain')];
  const markerCounts = new Set<string>();
  const tour = (page: Page) => async () => {
    const counts: number[] = [];
    let total = 0;
    for (const stop of stops) {
      const move = () => page.evaluate((region) => window.moveMap(region), stop);
      total += (await timeDuring(page, move)).processorTime;
      counts.push(await page.locator('.map-marker').count());
    }
    markerCounts.add(counts.join());
    return total / stops.length;
  };

  const ratio = await compare({
    what: 'from a moved map to its markers',
    against: 'getClusters for that box, and drawing as many plain markers',
    atMost: 1.5,
    rounds,
    subject: tour(own),
    yardstick: tour(plain),
  });
  if (markerCounts.size > 1)
    throw new Error(`The maps drew different markers: ${[...markerCounts].join(' and ')}`);
  return [
    ratio,
    {
      what: 'indexes built after the first',
      unit: 'count',
      values: [(await own.evaluate(() => window.indexesBuilt)) - 1],
      atMost: 0,
    },
  ];
};
