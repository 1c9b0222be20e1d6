import { keySearch, santizeValue } from '@/domain/search/keySearch';
import { selectAllLocations } from '@/domain/selectors';
import { store } from '@/store/store';
import { openPhone, startApp, timeDuring } from '../browser';
import { compare, type Figure, type Measure, repeat, type Scale } from '../measure';
import { processorTime, storeCatalog } from '../node';

const words = ['corner', 'sushi', 'juniper', 'zzz', 'casa', 'rye'];
const typed = words.flatMap((word) => [...word].map((_, end) => word.slice(0, end + 1)));

export const measure: Measure = async (scale) => [await scan(scale), ...(await holds(scale))];

async function scan({ size, rounds }: Scale): Promise<Figure> {
  await storeCatalog(size);
  const locations = selectAllLocations(store.getState());
  const folded = locations.map(({ searchKey }) => santizeValue(searchKey));
  return compare({
    what: 'texts looked up in the search',
    against: 'a plain scan over keys folded beforehand',
    atMost: 2,
    rounds,
    subject: () =>
      processorTime(() => typed.map((text) => keySearch(locations, text, ['searchKey']))),
    yardstick: () =>
      processorTime(() => typed.map((text) => folded.filter((key) => key.includes(text)))),
  });
}

async function holds({ size, rounds }: Scale): Promise<Figure[]> {
  const { page } = await startApp(await openPhone({ ...size, member: 'ana' }), 'PAY');
  const press = (name: string) => page.getByRole('button', { name }).click();
  await page.getByRole('tab', { name: 'Search' }).click();

  const passes = await repeat(rounds, async () => {
    const opening = await timeDuring(page, () => press('Search for cuisines'));
    const typing = await timeDuring(page, () => page.keyboard.type('sushi', { delay: 120 }));
    if ((await page.getByTestId('searchResultItem').count()) === 0)
      throw new Error('The search found nothing');
    await press('Close search');
    return { 'opening the search': opening, 'typing, until all results show': typing };
  });
  return (['opening the search', 'typing, until all results show'] as const).map((step) => ({
    what: `the longest hold by ${step}`,
    unit: 'ms',
    values: passes.map((pass) => pass[step].longestHold),
    atMost: 50,
  }));
}
