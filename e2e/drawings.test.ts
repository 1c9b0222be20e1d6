import { expect, test } from './gallery';

test('each shield is painted with its own gradients', async ({ page, open }) => {
  await open('pictures');
  const rimOf = (shield: string) =>
    page
      .getByTestId(shield)
      .locator('path')
      .first()
      .evaluate((rim) => {
        const id = /#(.*)\)/.exec(rim.getAttribute('fill') ?? '')?.[1] ?? '';
        return document.getElementById(id)?.firstElementChild?.getAttribute('stop-color');
      });
  expect(await rimOf('gold shield')).toBe('#FFF6A5');
  expect(await rimOf('grey shield')).toBe('#4A484A');
});

test('the animated check mark ends whole', async ({ page, open }) => {
  await open('pictures');
  const mark = page.getByTestId('animated check mark');
  await expect(mark.locator('path')).toHaveCSS('stroke-dashoffset', '0px');
  await expect.poll(async () => (await mark.boundingBox())?.width).toBe(54);
});

test('an icon follows its animated colour', async ({ page, open }) => {
  await open('icons');
  const button = page.getByRole('button', { name: 'Change the colour' });
  await expect(button.locator('path')).toHaveCSS('fill', 'rgb(235, 84, 84)');
  await button.click();
  await expect(button.locator('path')).toHaveCSS('fill', 'rgb(29, 193, 149)');
});

test('a picture that answers a touch answers a finger and a mouse, once each', async ({
  page,
  open,
}) => {
  await open('pictures');
  const picture = page.getByTestId('touched picture');
  await picture.locator('svg').tap();
  await expect(picture).toContainText('Touches: 1');
  // For a second after a touch, a mouse event counts as its echo.
  await open('pictures');
  await picture.locator('svg').click();
  await expect(picture).toContainText('Touches: 1');
});
