import { expect, type Locator, type Page, type Request } from '@playwright/test';
import type { Walker } from '../walk/walker';

/** A spinner never comes to rest, and a request may be meant to hang. */
const LONGEST_SETTLING = 2000;

const uncovered = (page: Page, locator: Locator) =>
  locator.filter({ visible: true }).and(page.locator(':not([aria-hidden="true"] *, [inert] *)'));

export const shownText = (page: Page, text: string) =>
  uncovered(page, page.getByText(partly(text)));

/** Unlike a plain text, a pattern minds the case, as the phones' walk does. */
const partly = (text: string) => new RegExp(text.replaceAll(/[$()*+.?[\\\]^{|}]/g, '\\$&'));

export function browserWalker(page: Page, start: Walker['start']): Walker {
  const underWay = new Set<Request>();
  page.on('request', (request) => underWay.add(request));
  page.on('requestfinished', (request) => underWay.delete(request));
  page.on('requestfailed', (request) => underWay.delete(request));

  const labelled = (label: string) => uncovered(page, page.getByLabel(partly(label)));

  return {
    start,
    ask: (question, title) =>
      page.evaluate((asked): unknown => walkGuide?.[asked.question](asked.title), {
        question,
        title,
      }),
    until: (what, holds) => expect.poll(holds, { message: what, intervals: [100] }).toBeTruthy(),
    shows: async (text) => (await shownText(page, text).count()) > 0,
    press: (label) => shownText(page, label).or(labelled(label)).last().click(),
    type: (text, label) => labelled(label).and(page.locator('input, textarea')).first().fill(text),
    async settle() {
      const end = Date.now() + LONGEST_SETTLING;
      let isQuiet = false;
      while (!isQuiet && Date.now() < end)
        isQuiet = (await standsStill(page)) && underWay.size === 0;
    },
  };
}

const standsStill = (page: Page) =>
  page.evaluate(async () => {
    let hasChanged = false;
    const observer = new MutationObserver(() => {
      hasChanged = true;
    });
    observer.observe(document.body, { subtree: true, childList: true, attributes: true });
    await new Promise((resolve) => setTimeout(resolve, 150));
    observer.disconnect();
    return !hasChanged;
  });
