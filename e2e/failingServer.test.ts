import { expect, test } from './app';

test('what the server has never told is not shown as nothing', async ({
  page,
  openAs,
  backend,
}) => {
  const follow = (link: string) => page.evaluate((sent) => postMessage({ link: sent }), link);
  const shown = (text: string) => page.getByText(text).filter({ visible: true });
  await backend.fail({ path: '/api/v5/current_user/credit_back', status: 500 });
  await backend.fail({ path: '/api/v5/current_user/history', status: 500 });
  await backend.fail({ path: '/api/v6/app/locations', status: 500 });
  await openAs('ana', '?link=savora://wallet');

  // The house accounts count, though their restaurants are unknown.
  await expect(page.getByText('Total Balance$154.10')).toBeVisible();
  await page.getByRole('button', { name: /^Savora Cash Back/ }).click();
  await expect(shown('Server Error')).toBeVisible();
  await expect(shown('$0.00')).toBeHidden();

  await follow('savora://history');
  await expect(shown('Active Orders')).toBeVisible();
  const tryAgain = page.getByRole('button', { name: 'Try again' });
  await expect(tryAgain).toBeVisible();
  await backend.mend();
  await tryAgain.click();
  await expect(shown('Bill Paid').first()).toBeVisible();
});
