/*
 * Tests the place search against a stubbed fetch: the radius, failing lookups and answers that
 * come out of order. The hook is drawn once outside a browser and its functions are called
 * afterwards, so the tests read returned promises and callbacks instead of state.
 */
import { renderToStaticMarkup } from 'react-dom/server';
import { afterEach, expect, test, vi } from 'vitest';
import type { Location } from '../entities';
import { useZipSearch, type ZipSearch } from './useZipSearch';

const at = (name: string, latitude: number, longitude: number) =>
  ({ name, location: { latitude, longitude } }) as Location;

const locations = [
  at('Uptown', 40.8, -73.95),
  at('Philadelphia', 39.95, -75.16), // some 80 miles away
  at('Brooklyn', 40.65, -73.95),
];
const newYork = { latitude: 40.73, longitude: -73.99 };
const philadelphia = { latitude: 39.95, longitude: -75.16 };

function draw(): ZipSearch {
  const drawn: ZipSearch[] = [];
  renderToStaticMarkup(<Screen drawn={drawn} />);
  return drawn[0] as ZipSearch;
}

function Screen({ drawn }: { drawn: ZipSearch[] }) {
  drawn.push(useZipSearch(locations));
  return null;
}

const names = (found: Location[]) => found.map(({ name }) => name);

afterEach(() => vi.unstubAllGlobals());

test('finds what lies around the place that the text names', async () => {
  const ask = vi.fn(async () => Response.json(newYork));
  vi.stubGlobal('fetch', ask);
  // Philadelphia is beyond the radius of 30 miles. The order counts too: Brooklyn comes first
  // although it is listed last.
  expect(names(await draw().searchQuery('New York, NY'))).toEqual(['Brooklyn', 'Uptown']);
  expect(ask).toHaveBeenCalledWith('http://localhost:4000/geocode?q=New%20York%2C%20NY');
});

test.each([
  ['an unknown place', async () => new Response('', { status: 404 })],
  ['a dead backend', () => Promise.reject(new Error('offline'))],
])('%s finds nothing', async (_, reply) => {
  // Both replies must end in an empty list; a rejected promise would fail the test.
  vi.stubGlobal('fetch', reply);
  expect(await draw().searchQuery('10001')).toEqual([]);
});

test('a late answer to an older text is dropped', async () => {
  const answers: Record<string, (reply: Response) => void> = {};
  vi.stubGlobal(
    'fetch',
    (address: string) =>
      new Promise<Response>((resolve) => {
        // The address ends in the zip code, so its last five characters tell which request to
        // answer.
        answers[address.slice(-5)] = resolve;
      }),
  );
  const { setQuery, search } = draw();
  const shown: string[][] = [];
  setQuery('10001');
  // Not awaited, as its answer is held back until the newer one is in.
  const older = search((found) => shown.push(names(found)));
  setQuery('19103');
  const newer = search((found) => shown.push(names(found)));
  answers['19103']?.(Response.json(philadelphia));
  await newer;
  answers['10001']?.(Response.json(newYork));
  await older;
  // The older search has finished as well, but without calling its callback, so there is one
  // entry.
  expect(shown).toEqual([['Philadelphia']]);
});
