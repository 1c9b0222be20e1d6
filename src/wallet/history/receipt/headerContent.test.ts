import { expect, test } from 'vitest';
import { type BrandingSources, headerContent } from './headerContent';

const picture = (uri: string) => ({ uri });

const branded = (name: string) => ({
  name,
  header: picture(`${name} picture`),
  headerVideo: { source: picture(`${name} video`) },
  logo: { dark: picture(`${name} logo`) },
});

const brand = branded('Brand');
const group = branded('Group');
const bare = { name: 'Bare', headerVideo: {}, logo: {} };
const own = { header: picture('own picture'), logo: { dark: picture('own logo') } };
const location = { name: 'Soho' };

test.each<[string, BrandingSources, Partial<ReturnType<typeof headerContent>>]>([
  [
    'the brand comes first',
    { brand, group, ...own },
    { image: brand.header, video: brand.headerVideo, logo: brand.logo.dark, isShaded: true },
  ],
  [
    'a bare brand borrows only the picture of its group',
    { brand: bare, group, ...own },
    { image: group.header, video: {}, logo: own.logo.dark },
  ],
  ['a record that the catalog doesn’t know', own, { image: own.header, logo: own.logo.dark }],
  ['a location keeps the given logo', { brand, location, ...own }, { logo: own.logo.dark }],
  ['no logo at all', { group: bare, logo: {} }, { logo: undefined, name: 'Bare' }],
  ['a group of Vyn', { group: branded('Vyn Auckland') }, { isShaded: false }],
  ['one of its locations', { group: branded('Vyn'), location }, { isShaded: true, name: 'Soho' }],
])('%s', (_, sources, content) => {
  expect(headerContent(sources)).toEqual(expect.objectContaining(content));
});
