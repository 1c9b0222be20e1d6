import type { Page } from '@playwright/test';

/** The page, or the frame of the start page that holds the app. */
type App = Pick<Page, 'getByRole' | 'getByTestId'>;

/** Shows once a member is in, whichever tab they start on, and also under the prompt for a card. */
export const tabBar = (app: App) =>
  app.getByRole('tablist', { includeHidden: true }).filter({ visible: true }).first();

export const menuButton = (app: App) => app.getByRole('button', { name: 'Open menu' });

export async function chooseInMenu(app: App, link: string | RegExp) {
  const onOtherTabs = app.getByRole('button', { name: 'Open Savora app settings drawer' });
  await menuButton(app).or(onOtherTabs).click();
  await app.getByRole('button', { name: link, exact: true }).click();
}

/** The cards in the rails of the home tab. */
export const restaurantCards = (app: App) => app.getByTestId('NewExploreLocationCard');
