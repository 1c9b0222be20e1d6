import { pageTitles } from '../gallery/pageTitles';
import { expectAccessible } from './accessibility';
import { expect, test } from './gallery';

for (const theme of ['light', 'dark'])
  for (const [name, title] of Object.entries(pageTitles))
    test(`everybody can use "${title}", ${theme}`, async ({ page, open }) => {
      // Text is measured only where it shows.
      await page.setViewportSize({ width: 390, height: 4000 });
      await open(name, theme);
      await expectAccessible(page);
    });

for (const name of ['sheets', 'alerts', 'wizard'] as const)
  test(`everybody can use what "${pageTitles[name]}" opens`, async ({ page, open }) => {
    test.slow();
    await open(name);
    for (const button of await page.getByRole('main').getByRole('button').all()) {
      const message = await button.innerText();
      await button.click();
      await expect(page.getByRole('dialog')).toBeInViewport();
      await expectAccessible(page, message);
      await open(name);
    }
  });

test('an action runs once, however fast its button is pressed', async ({ page, open }) => {
  await open('buttons');
  const pay = page.getByRole('button', { name: 'Pay', exact: true });
  await pay.click({ clickCount: 5 });
  await pay.press('Enter');
  await expect(page.getByText('Paid 1 times')).toBeVisible();

  await pay.click({ clickCount: 5 });
  await expect(page.getByText('Paid 2 times')).toBeVisible();
});

test('a press from code is taken while only the spinner lingers', async ({ page, open }) => {
  await open('buttons');
  await page.getByRole('button', { name: 'Press it twice' }).click();
  await expect(page.getByText('Checked 2 times')).toBeVisible();
});

test('a time is chosen to the minute, from the earliest on', async ({ page, open }) => {
  await open('dates');
  const choose = (name: string) => page.getByRole('radio', { name, exact: true }).click();
  const field = page.getByRole('button', { name: /^Deliver the gift/ });
  await field.click();
  await page.getByRole('button', { name: 'Previous month' }).click();
  await choose('Thursday, May 30');
  await choose('12 PM');
  await expect(page.getByRole('radio', { name: '12:06 PM' })).toBeHidden();
  await choose('12:07 PM');
  await page.getByRole('button', { name: 'Confirm' }).click();
  await expect(field).toHaveAccessibleName(/May 30, 12:07 PM/);
});

test('a sheet is dragged away by its content', async ({ page, open }) => {
  await open('sheets');
  await page.getByRole('button', { name: 'As tall as its content' }).click();
  const sheet = page.getByRole('dialog', { name: 'As tall as its content' });
  await sheet.getByText('A sheet is dragged').hover();
  await page.mouse.down();
  await page.mouse.move(195, 1200, { steps: 16 });
  await page.mouse.up();
  await expect(sheet).toBeHidden();
});

test('only the modal on top answers "back"', async ({ page, open }) => {
  await open('wizard');
  await page.getByRole('button', { name: 'Under an alert' }).click();
  const alert = page.getByRole('dialog', { name: 'On top' });
  const firstPage = page.getByText('This is the first page');
  await expect(alert).toBeVisible();
  await expect(firstPage).toBeAttached();

  await page.keyboard.press('Escape');
  await expect(alert).toBeHidden();
  await expect(firstPage).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(firstPage).toBeHidden();
});

test('a page leads back to another by its name', async ({ page, open }) => {
  await open('wizard');
  await page.getByRole('button', { name: 'Start' }).click();
  await page.getByRole('button', { name: 'Next', exact: true }).click();
  await expect(page.getByText('This is the second page')).toBeInViewport();
  await page.getByRole('button', { name: 'Another page' }).click();
  await page
    .getByRole('dialog', { name: 'Aside' })
    .getByRole('button', { name: 'Start over' })
    .click();
  await expect(page.getByText('This is the first page')).toBeInViewport();
  await expect(page.getByText('This is the second page')).toBeHidden();
});

test('a sheet with 1,000 rows scrolls, snaps and is dragged away', async ({ page, open }) => {
  await open('sheets');
  await page.getByRole('button', { name: '1,000 rows' }).click();
  const sheet = page.getByRole('dialog', { name: 'Many rows' });
  const first = sheet.getByRole('button', { name: 'Row 1', exact: true });
  const topOfSheet = async () => Math.round(((await first.boundingBox())?.y ?? 0) / 10) * 10;
  const dragBy = async (distance: number) => {
    const y = (await topOfSheet()) - 15;
    await page.mouse.move(195, y);
    await page.mouse.down();
    await page.mouse.move(195, y + distance / 2, { steps: 8 });
    await page.mouse.move(195, y + distance, { steps: 8 });
    // The finger rests before it lets go: a flick would carry the sheet further.
    await page.waitForTimeout(400);
    await page.mouse.move(196, y + distance);
    await page.mouse.up();
  };
  await expect.poll(topOfSheet).toBe(110);

  await first.hover();
  await page.mouse.wheel(0, 50_000);
  await expect(sheet.getByRole('button', { name: 'Row 1000' })).toBeInViewport();
  await page.mouse.wheel(0, -50_000);
  await expect(first).toBeInViewport();

  await dragBy(360);
  await expect.poll(topOfSheet).toBe(530);
  await dragBy(-360);
  await expect.poll(topOfSheet).toBe(110);
  await dragBy(700);
  await expect(sheet).toBeHidden();
});

test('a sheet that is closed while it opens goes away', async ({ page, open }) => {
  await open('sheets');
  await page.getByRole('button', { name: 'Small', exact: true }).evaluate((button: HTMLElement) => {
    button.click();
    setTimeout(() => dispatchEvent(new KeyboardEvent('keydown', { key: 'Escape' })), 10);
  });
  await page.waitForTimeout(1000);
  await expect(page.getByRole('dialog')).toBeHidden();
  await page.getByRole('button', { name: 'Small', exact: true }).click();
  await expect(page.getByRole('dialog')).toBeVisible();
});

test('the next page takes the focus along', async ({ page, open }) => {
  await open('wizard');
  await page.getByRole('button', { name: 'Start' }).press('Enter');
  await expect(page.getByRole('button', { name: 'Close modal' })).toBeFocused();
  await page.getByRole('button', { name: 'Next', exact: true }).press('Enter');
  await expect(page.locator(':focus')).toContainText('This is the second page');
});

test('who goes back while a step runs stays where they are', async ({ page, open }) => {
  await open('wizard');
  await page.getByRole('button', { name: 'Start' }).click();
  const next = page.getByRole('button', { name: 'Next, after a slow step' });
  const firstPage = page.getByText('This is the first page');
  const secondPage = page.getByText('This is the second page');

  await next.click();
  await page.getByRole('button', { name: 'Back' }).click();
  await expect(firstPage).toBeInViewport();
  // The step takes two seconds.
  await page.waitForTimeout(2500);
  await expect(firstPage).toBeInViewport();
  await expect(secondPage).toBeHidden();

  await next.click();
  await expect(secondPage).toBeInViewport();
  await expect(firstPage).not.toBeInViewport();
});

test('a banner that is swiped away is not pressed', async ({ page, open }) => {
  await open('tiles');
  const banner = page.getByRole('button', { name: 'Your balance is low' });
  await banner.hover({ position: { x: 300, y: 32 } });
  await page.mouse.down();
  await page.mouse.move(20, 160, { steps: 8 });
  await page.mouse.up();
  await expect(banner).toBeHidden();
  await expect(page.getByText('Pressed')).toBeHidden();

  await page.getByRole('button', { name: 'No connection' }).click();
  await expect(page.getByText('Pressed').first()).toBeVisible();
});

test('a list of restaurants grows in steps and collapses', async ({ page, open }) => {
  await open('restaurants');
  const tiles = page.getByTestId('locationTile');
  await expect(tiles).toHaveCount(3);

  await page.getByRole('button', { name: 'Show 20 More' }).click();
  await expect(tiles).toHaveCount(23);
  const rest = page.getByRole('button', { name: /^Show \d+ More$/ });
  while (await rest.isVisible()) await rest.click();

  await page.getByRole('button', { name: 'Collapse' }).click();
  await expect(tiles).toHaveCount(3);
});

test('a brand’s row runs the action that it was given last', async ({ page, open }) => {
  await open('restaurants');
  for (const presses of [1, 2]) {
    await page.getByTestId('BrandButton').first().click();
    await expect(page.getByText(`Presses: ${presses}`)).toBeVisible();
  }
});

test('questions open and close, each on its own', async ({ page, open }) => {
  await open('layout');
  const expiry = page.getByRole('button', { name: 'Does my balance expire?' });
  const [first, second] = [page.getByText('stays yours'), page.getByText('The rest stays open')];
  await expect(expiry).toBeInViewport();
  await expect(first).not.toBeInViewport();

  await expiry.click();
  await page.getByRole('button', { name: 'Can I pay a part' }).click();
  await expect(second).toBeInViewport();
  await expect(first).toBeInViewport();

  await expiry.click();
  await expect(first).not.toBeInViewport();
  await expect(second).toBeInViewport();
});
