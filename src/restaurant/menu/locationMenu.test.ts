/*
 * Checks how records from the API become the app's menus: pictures and their sizes, absent values,
 * the depth of nesting, and the menu that joins all others.
 */
import { expect, test } from 'vitest';
import { responseWithAllMenu, transformApiMenu, transformApiMenuItem } from './locationMenu';

test.each([
  ['a path', 'soup.jpg'],
  ['a record with a path', { path: 'soup.jpg' }],
])('%s gives a picture and its thumbnail', (_, image) => {
  // Both forms of `image` must lead to the same picture. Only the size in the address differs
  // between the full one and the thumbnail.
  const item = transformApiMenuItem({ title: 'Soup', image });
  expect(item.image?.uri).toMatch(/w_417,h_354.*\/soup\.jpg$/);
  expect(item.gallery?.full).toEqual(item.image);
  expect(item.gallery?.thumbnail?.uri).toMatch(/w_64,h_64.*\/soup\.jpg$/);
});

test('a whole address stays as it is', () => {
  const picture = { uri: 'https://bistro.example/soup.png' };
  // A whole address is not rewritten for a size, so the thumbnail equals the full picture.
  expect(transformApiMenuItem({ title: 'Soup', image: picture.uri })).toMatchObject({
    image: picture,
    gallery: { full: picture, thumbnail: picture },
  });
});

test.each([[''], [null], [undefined]])('an item whose picture is %j has no gallery', (image) => {
  // `toEqual` passes over keys whose value is undefined, so the result may still have `image` and
  // `gallery` as empty keys.
  expect(transformApiMenuItem({ title: 'Soup', price: 'MP', image })).toEqual({
    name: 'Soup',
    price: 'MP',
  });
});

test('a menu has two levels at most', () => {
  const red = { title: 'Red', sub_categories: [{ title: 'Light' }] };
  // `Light` lies on a third level and must be dropped, while `Red` stays, with empty lists.
  const wine = { title: 'Wine', items: [{ title: 'Corkage' }], sub_categories: [red] };
  expect(transformApiMenu({ title: 'Drinks', categories: [wine] }).categories).toEqual([
    {
      title: 'Wine',
      items: [{ name: 'Corkage' }],
      subCategories: [{ title: 'Red', items: [], subCategories: [] }],
    },
  ]);
});

test('only what was found on several menus gets a menu of all', () => {
  const lunch = transformApiMenu({ title: 'Lunch', categories: [{ title: 'Soups' }] });
  const drinks = transformApiMenu({ title: 'Drinks', categories: [{ title: 'Tea' }] });
  expect(responseWithAllMenu([lunch])).toEqual([lunch]);
  expect(responseWithAllMenu([lunch, drinks])).toEqual([
    { title: 'All', categories: [...lunch.categories, ...drinks.categories] },
    lunch,
    drinks,
  ]);
});
