/*
 * Sets situations of the menu modal against the pages planned for them and the address to open.
 */
import { expect, test } from 'vitest';
import { planMenuPages } from './menuPages';

const one = [{ url: 'food' }];
const two = [...one, { url: 'wine' }];

test.each([
  ['nothing to show', {}, ['NoMenu'], undefined],
  ['one link opens at once', { links: one }, ['OpenMenu'], 'food'],
  ['several links are listed', { links: two }, ['LinkSelector'], undefined],
  ['a chosen link opens', { links: two, chosenUri: 'wine' }, ['LinkSelector', 'OpenMenu'], 'wine'],
  [
    'our own menu comes before its link',
    { showsIntegratedMenu: true, links: one },
    ['IntegratedMenu', 'OpenMenu'],
    'food',
  ],
  [
    'our own menu takes the place of the list',
    { showsIntegratedMenu: true, links: two },
    ['IntegratedMenu'],
    undefined,
  ],
  [
    'the location is asked first',
    { asksForLocation: true, hasLocation: false },
    ['SelectLocation'],
    undefined,
  ],
])('%s', (_, situation, pages, uri) => {
  // Each case names only what differs from this, which by itself leads to `NoMenu`.
  const usual = {
    asksForLocation: false,
    hasLocation: true,
    showsIntegratedMenu: false,
    links: [],
  };
  // The order of the pages is compared too. In the last case `NoMenu` stays away because no
  // location is known, although there are no links.
  expect(planMenuPages({ ...usual, ...situation })).toEqual({ pages, uri });
});
