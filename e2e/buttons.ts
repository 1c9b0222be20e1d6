import type { FrameLocator, Locator, Page } from '@playwright/test';

type Name = string | RegExp;

export const button = (within: Page | Locator | FrameLocator, name: Name) =>
  within.getByRole('button', { name });

/** For a name that is also a part of another button's. */
export const exactButton = (page: Page, name: Name) =>
  page.getByRole('button', { name, exact: true });

/** The screen under a modal may have a button of the same name. */
export const dialogButton = (page: Page, name: Name) => button(page.getByRole('dialog'), name);
