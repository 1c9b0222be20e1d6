import { expectAccessible } from './accessibility';
import { type BackendControl, expect, test } from './app';
import { exactButton as button } from './buttons';
import { openMap, search, searchButton, searchField } from './exploreSearch';
import { DOWNTOWN } from './positions';

test.use({ geolocation: DOWNTOWN });

const events = (backend: BackendControl) =>
  expect.poll(async () => JSON.stringify(await backend.events()), { timeout: 30_000 });

test('a member sets filters on the chips, and takes them off again', async ({ openAs, page }) => {
  await openAs('ana');
  await openMap(page);
  const chips = page.getByRole('button', { name: /^(?!Open the|Clear the).* filter$/ });
  await expect(chips.first()).toHaveText('Open');

  // The second is pressed before the first has its results.
  await button(page, 'Takeout filter').click();
  await button(page, 'New filter').click();
  await expect(chips.nth(1)).toHaveText('New');
  await expect(chips.first()).toHaveText('Takeout');
  await expect(chips.first()).toHaveAttribute('aria-pressed', 'true');
  await chips.nth(1).click();
  await expect(chips.nth(1)).toHaveText('Open');

  await button(page, 'Cuisine filter').click();
  await page.getByRole('dialog').getByText('Italian').click();
  await button(page, 'See Results').click();
  await expect(chips.first()).toHaveText('Italian');
  await expect(chips.nth(1)).toHaveText('Takeout');

  await button(page, 'Clear the selected cuisine filter').click();
  await expect(chips.first()).toHaveText('Takeout');
  await chips.first().click();
  await expect(chips.first()).toHaveText('Open');
});

test('a member searches for a mood, a tag and a restaurant', async ({ openAs, page, backend }) => {
  await openAs('ana');
  await openMap(page);
  await expect(searchButton(page)).toContainText(/Search for"\w/);

  await search(page, 'romantic');
  await searchField(page).press('Enter');
  await expect(searchButton(page)).toHaveText('romantic');
  await expect(button(page, 'Sort by relevance filter')).toBeVisible();

  // The cross takes the search off the map too, and its sort doesn't come back with the tag.
  await searchButton(page).click();
  await expect(searchField(page)).toHaveValue('romantic');
  await button(page, 'Clear text').click();
  await searchField(page).pressSequentially('pasta');
  await expect(button(page, 'Select Pasta tag to filter results')).toBeVisible();
  await expectAccessible(page);
  await searchField(page).press('Enter');
  await expect(button(page, 'Pasta filter')).toBeVisible();
  await expect(searchButton(page)).toHaveText('Search...');

  await searchButton(page).click();
  await searchField(page).press('Enter');
  // The key takes the focus away a moment later, and what is typed until then with it.
  await page.evaluate(() => new Promise((done) => setTimeout(done)));
  await searchField(page).pressSequentially('osteria');
  await button(page, /^Osteria Lucia/)
    .first()
    .click();
  await expect(searchField(page)).toBeHidden();

  await events(backend).toContain('"search_text":"osteria"');
  const sent = JSON.stringify(await backend.events());
  expect(sent.match(/submit_ai_search/g)).toHaveLength(1);
  expect(sent).not.toContain('"search_text":"oster"');
});

test('a search for another town takes the map there, and the next one too, until it is cleared', async ({
  openAs,
  page,
}) => {
  await openAs('ana');
  await openMap(page);
  await search(page, 'pizza in los angeles');
  await searchField(page).press('Enter');
  const rows = page.getByTestId(/ExploreSheetItem$/);
  await expect(rows.first()).toContainText(/ 2\d{3}\s*mi/);

  // What is searched next is searched there too, and the map shows it.
  await searchButton(page).click();
  await button(page, 'Clear text').click();
  await searchField(page).pressSequentially('taco');
  await searchField(page).press('Enter');
  await expect(searchButton(page)).toHaveText('taco');
  await expect(page.getByText(/^[1-9]\d* locations? in map view$/)).toBeVisible();
  // The first is a truck, which stands nowhere on the map.
  await expect(rows.nth(1)).toContainText(/ 2\d{3}\s*mi/);

  await page.getByText('Clear Search').click();
  await expect(rows.first()).toContainText(/ 0\.\d+\s*mi/);
});

test('a guide takes the place of the bars until it is closed', async ({ openAs, page }) => {
  await openAs('ana');
  await openMap(page);
  await search(page, 'late night');
  await button(page, 'Select Late Night Bites tag to filter results').click();
  await expect(button(page, 'Share guide')).toBeVisible();
  await expect(searchButton(page)).toBeHidden();

  await button(page, 'Close guide').click();
  await expect(button(page, 'Cuisine filter')).toBeVisible();
});

test('an address that is searched from the home tab opens the map at its town', async ({
  openAs,
  page,
}) => {
  await openAs('ana');
  await search(page, 'boston');
  await button(page, 'Clear text').click();
  await searchField(page).pressSequentially('chicago');
  await page
    .getByRole('list', { name: 'Location search results' })
    .getByRole('button')
    .first()
    .click();
  await expect(searchField(page)).toBeHidden();
  await expect(button(page, /Wicker Park/).first()).toBeInViewport();
  await expect(page.getByText('Outside map area')).not.toBeInViewport();
});

test('a cuisine that is searched from the home tab shows what is near the member', async ({
  openAs,
  page,
}) => {
  await openAs('ana');
  await search(page, 'pizza');
  await button(page, 'Select Pizza tag to filter results').click();
  await expect(page.getByText(/^[1-9]\d* locations? in map view$/)).toBeVisible();
  await expect(page.getByTestId(/ExploreSheetItem$/).first()).toContainText(/ 0\.\d+\s*mi/);
});

test('a member follows a promotion and a reminder, and both give way', async ({
  openAs,
  page,
  backend,
}) => {
  const { offers = [] } = (await backend.state()).members.ana ?? {};
  const expires_at = new Date(Date.now() + 5 * 86_400_000).toISOString();
  const expiring = offers
    .filter(({ type }) => type === 'earned_bonus')
    .map((offer) => ({ ...offer, claim_details: { ...offer.claim_details, expires_at } }));
  await backend.change({
    members: { cleo: { offers: expiring, flags: { enable_booking_assistant_modal: false } } },
  });
  await openAs('cleo');
  await openMap(page);

  await button(page, /^Bonus week Ends in \d days • Shop Now$/).click();
  await expect(page.getByRole('dialog')).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(page.getByRole('dialog')).toBeHidden();
  // The gifting promotion doesn't take its place.
  await button(page, 'Dismiss').click();
  await expect(button(page, /Shop Now|Learn More/)).toBeHidden();

  const reminder = button(page, /^\$12.35 Cash Back expiring in \d days$/);
  await reminder.click();
  await expect(searchButton(page)).toBeHidden();
  await openMap(page);
  await expect(searchButton(page)).toBeVisible();
  await expect(reminder).toBeHidden();
});
