import type { Locator, Page } from '@playwright/test';

const TAP = 0.05;
const PAUSE = 0.3;

/** Whoever reads a page before they go on takes longer. Sooner, a tap may pass for half a double tap, and an alert is dropped. */
const READING = 500;

async function read(target: Locator) {
  await target.waitFor();
  await target.page().waitForTimeout(READING);
}

export async function tap(target: Locator) {
  await read(target);
  await target.tap();
}

/** Where a finger may be put once nothing moves there any more. */
async function placeIn(target: Locator, height: number) {
  await target.tap({ trial: true });
  const { x, y, ...size } = (await target.boundingBox()) ?? { x: 0, y: 0, width: 0, height: 0 };
  return { x: x + size.width / 2, y: y + size.height * height };
}

async function fingerOn(page: Page) {
  const session = await page.context().newCDPSession(page);
  const send = (
    type: 'touchStart' | 'touchEnd',
    timestamp?: number,
    place?: { x: number; y: number },
  ) =>
    session.send('Input.dispatchTouchEvent', {
      type,
      timestamp,
      touchPoints: place ? [place] : [],
    });
  return send;
}

/**
 * Two taps at one place, a moment apart by the finger's own clock, however busy the machine is. The first may miss:
 * a height below 0 is above the target. Something may happen between them.
 */
export async function tapTwice(
  page: Page,
  target: Locator,
  height = 0.5,
  first = height,
  happens?: () => Promise<unknown>,
) {
  await read(target);
  const places = [await placeIn(target, first), await placeIn(target, height)];
  const send = await fingerOn(page);
  let time = Date.now() / 1000;
  for (const place of places) {
    await send('touchStart', time, place);
    await send('touchEnd', time + TAP);
    await page.waitForTimeout(PAUSE * 1000);
    if (place === places[0]) await happens?.();
    time += PAUSE;
  }
}

/** Something happens between a press and its end. A mouse, since a finger that stays so long presses nothing. */
export async function holdDuring(target: Locator, happens: () => Promise<unknown>) {
  const { mouse } = target.page();
  await target.hover();
  await mouse.down();
  await happens();
  await mouse.up();
}
