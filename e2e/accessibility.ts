import { readFileSync } from 'node:fs';
import { expect, type Page } from '@playwright/test';
import type Axe from 'axe-core';
import { isGivenColor } from './givenColors';

/** In the page, once its source has run there. */
declare const axe: typeof Axe;
const axeSource = readFileSync(require.resolve('axe-core/axe.min.js'), 'utf8');

/** Any test can ask on any screen. One that is still moving is looked at again. */
export const expectAccessible = (page: Page, message?: string) =>
  expect.poll(() => accessibilityFaults(page), { message, timeout: 30_000 }).toEqual([]);

/** What keeps somebody from using the screen as it stands: by keyboard, by screen reader, or with weak eyes. */
export async function accessibilityFaults(page: Page): Promise<string[]> {
  if (!(await page.evaluate(() => 'axe' in globalThis))) await page.evaluate(axeSource);
  await page.evaluate(fadesEnded);
  return [...(await page.evaluate(seriousFaults)), ...(await contrastFaults(page))];
}

/** Runs in the page. */
async function seriousFaults() {
  const { violations } = await axe.run(document, {
    // These two take the most time. Contrast is measured apart, and a fault of regions is never serious.
    rules: { 'color-contrast': { enabled: false }, region: { enabled: false } },
    preload: false,
    iframes: false,
    selectors: false,
    reporter: 'no-passes',
  });
  return violations
    .filter(({ impact }) => impact === 'serious' || impact === 'critical')
    .map(({ id, nodes }) => `${id}: ${nodes.map(({ html }) => html).join()}`);
}

/** Runs in the page. Text that is fading in is too faint. What never rests is waited for only so long. */
async function fadesEnded() {
  const opacities = () =>
    [...document.querySelectorAll('*')].map((element) => getComputedStyle(element).opacity).join();
  for (let turn = 0; turn < 10; turn++) {
    const before = opacities();
    await new Promise((resolve) => setTimeout(resolve, 150));
    await new Promise((resolve) => requestAnimationFrame(() => requestAnimationFrame(resolve)));
    if (opacities() === before) return;
  }
}

/** Text on a picture is judged by eye. Covered text, as behind a sheet, isn't there to be read. */
const UNMEASURABLE = [
  'bgImage',
  'bgGradient',
  'imgNode',
  'bgOverlap',
  'elmPartiallyObscured',
  'elmPartiallyObscuring',
  'nonBmp',
];

async function contrastFaults(page: Page): Promise<string[]> {
  const layers = await page.evaluateHandle(hideEmptyLayers);
  const { passes, violations, incomplete } = await page.evaluate(measureContrast);
  const findings = [
    ...violations.flatMap(({ nodes }) => nodes),
    ...incomplete
      .flatMap(({ nodes }) => nodes)
      .filter(({ any }) => !UNMEASURABLE.includes(any[0]?.data?.messageKey)),
  ];
  const faults = await Promise.all(findings.map((finding) => describe(page, finding)));
  await layers.evaluate((hidden) => hidden.restore());
  return passes.length + findings.length > 0
    ? faults.flat()
    : ['color-contrast: no text was measured'];
}

/** Runs in the page. A cluster's count stands on a picture, but axe gives another reason for a single digit. */
const measureContrast = () =>
  axe.run(
    { exclude: '.map-marker' },
    {
      runOnly: ['color-contrast'],
      preload: false,
      iframes: false,
      resultTypes: ['violations', 'incomplete'],
    },
  );

async function describe(page: Page, { target, any, none }: Axe.NodeResult): Promise<string[]> {
  const { bgColor, contrastRatio, messageKey } = any[0]?.data ?? {};
  const look = await page.evaluate((selector) => {
    const element = document.querySelector(selector);
    if (!element) return undefined;
    const { color, opacity } = getComputedStyle(element);
    return { text: element.textContent, color, opacity: Number(opacity) };
  }, String(target[0]));
  // It has left the screen meanwhile, or is a field whose text is drawn by other views.
  if (!look || look.color === 'rgba(0, 0, 0, 0)') return [];
  const { text, color, opacity } = look;
  if (!bgColor)
    return [
      `color-contrast: "${text}" could not be measured (${messageKey ?? none[0]?.data?.message})`,
    ];
  return isGivenColor({ color, opacity, ground: bgColor })
    ? []
    : [
        `color-contrast: "${text}" has ${contrastRatio} to 1 (${color} at ${opacity} on ${bgColor})`,
      ];
}

/**
 * Runs in the page. The layers for modals and toasts lie over every screen, also while they are empty,
 * and axe gives up on text that has anything above it. So all is hidden that paints nothing itself.
 */
function hideEmptyLayers() {
  const hasText = (element: Element) =>
    [...element.childNodes].some((node) => node instanceof Text && node.data.trim() !== '');
  const paints = (element: Element) => {
    const { backgroundColor, backgroundImage } = getComputedStyle(element);
    return (
      element.matches('img, svg, svg *, video, canvas, iframe, input, textarea') ||
      hasText(element) ||
      !/^rgba\(.*, 0\)$/.test(backgroundColor) ||
      backgroundImage !== 'none'
    );
  };
  const clips = (element: Element) =>
    getComputedStyle(element).overflow !== 'visible' &&
    (element.scrollHeight > element.clientHeight || element.scrollWidth > element.clientWidth);
  const isInView = (element: Element) => {
    const { top, right, bottom, left } = element.getBoundingClientRect();
    return bottom > 0 && right > 0 && top < innerHeight && left < innerWidth;
  };
  // axe gives up the whole screen for one text whose middle is scrolled out of its view.
  const isScrolledAway = (element: Element) => {
    const { x, y, width, height } = element.getBoundingClientRect();
    const [across, down] = [x + width / 2, y + height / 2];
    for (let view = element.parentElement; view; view = view.parentElement) {
      if (!clips(view)) continue;
      const { top, right, bottom, left } = view.getBoundingClientRect();
      if (across < left || across > right || down < top || down > bottom) return true;
    }
    return false;
  };
  const inView = [...document.body.querySelectorAll('*')].filter(
    (element) =>
      element.checkVisibility({ opacityProperty: true, visibilityProperty: true }) &&
      isInView(element) &&
      !(hasText(element) && isScrolledAway(element)),
  );
  const painting = inView.filter(paints);
  // axe finds text only through the views that scroll or clip it. The layer that clips a toast which
  // has left the screen holds no such text.
  const shown = inView.filter(
    (element) =>
      paints(element) || (clips(element) && painting.some((one) => element.contains(one))),
  );
  for (const element of shown) element.toggleAttribute('data-paints', true);
  const rules = document.createElement('style');
  rules.textContent =
    'body * { visibility: hidden !important } [data-paints] { visibility: visible !important }';
  document.head.append(rules);
  return {
    restore() {
      rules.remove();
      for (const element of shown) element.removeAttribute('data-paints');
    },
  };
}
