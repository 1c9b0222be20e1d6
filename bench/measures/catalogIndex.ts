import { buildV6Cache } from '@/domain/catalog/buildV6Cache';
import { compare, type Measure } from '../measure';
import { catalogText, processorTime } from '../node';

export const measure: Measure = async ({ size, rounds }) => {
  const text = await catalogText(size);
  return [
    await compare({
      what: 'the catalog from text to index',
      against: 'JSON.parse of the same text',
      atMost: 1.5,
      rounds,
      subject: () => processorTime(() => buildV6Cache(JSON.parse(text), [])),
      yardstick: () => processorTime(() => JSON.parse(text)),
    }),
  ];
};
