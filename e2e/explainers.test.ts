import { expect, test } from './app';
import { menuButton } from './home';
import { pressUntil } from './pressUntil';

test('a member reads how to pay, at the rate of their plan', async ({ page, openAs, backend }) => {
  await openAs('ana');
  await menuButton(page).click();
  await page.getByRole('button', { name: 'How to pay with Savora', exact: true }).click();

  const explainer = page.getByRole('dialog', { name: 'How to pay' });
  const button = (name: string) => explainer.getByRole('button', { name }).last();
  const turnTo = (counter: string, label = 'Next') =>
    pressUntil((limit) => button(label).click(limit), explainer.getByText(counter));
  await expect(explainer.getByText('1/4')).toBeVisible();
  await expect(button('Back')).toBeHidden();
  await turnTo('2/4');
  await turnTo('1/4', 'Back');
  for (const counter of ['2/4', '3/4', '4/4']) await turnTo(counter);
  await expect(explainer.getByRole('heading', { name: 'Earn 5% back' })).toBeVisible();

  await expect(async () => {
    if (await explainer.isVisible()) await button('Got it!').click({ timeout: 2000 });
    await expect(explainer).toBeHidden({ timeout: 2000 });
  }).toPass();
  await expect
    .poll(async () => JSON.stringify(await backend.events()), { timeout: 30_000 })
    .toContain('"dismissal_type":"completed_flow","entry_point":"drawer"');
});
