import { untilCatalogIsSaved } from '../../e2e/savedCatalog';
import { openPhone, settle, startApp, timeStart } from '../browser';
import { compare, type Measure, type Scale } from '../measure';

export const measure: Measure = async ({ size, rounds }) => {
  const large = await phoneWithCatalog(size);
  // As many restaurants as the first screen draws.
  const tiny = await phoneWithCatalog({ locations: 40, brands: 30 });
  return [
    await compare({
      what: 'a member’s start with the saved catalog, until the first screen shows',
      against: 'the same start with 40 restaurants',
      atMost: 1.5,
      rounds,
      subject: async () => (await timeStart(large, 'PAY')).processorTime,
      yardstick: async () => (await timeStart(tiny, 'PAY')).processorTime,
    }),
  ];
};

async function phoneWithCatalog(size: Scale['size']) {
  const phone = await openPhone({ ...size, member: 'lena' });
  const { page } = await startApp(phone, 'PAY');
  await untilCatalogIsSaved(page);
  await settle(page);
  await page.close();
  return phone;
}
