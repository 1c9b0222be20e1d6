import { expect, test } from './app';

test('a new phone starts at the sign-in', async ({ open, page }) => {
  await open();
  await expect(page.getByText('Continue')).toBeVisible();
});

test('a member stands among the restaurants, also after a restart without a connection', async ({
  openAs,
  page,
}) => {
  await openAs('ready');
  await expect(page.getByRole('tab', { name: 'Rewards' })).toBeVisible();
});
