/*
 * Checks which address, if any, the browser is given for a menu's link.
 */
import { expect, test } from 'vitest';
import { config } from '@/core/config';
import { menuAddress } from './menuAddress';

/**
 * Built from the config, so the cases hold for whichever viewer is set there.
 */
const inViewer = `${config.DOCUMENT_VIEWER}?url=https://bistro.example/menu.pdf`;

// The script ends in `.pdf` and still gives undefined, because the ending counts only for web
// addresses.
test.each([
  ['a page', 'https://bistro.example/menu', 'https://bistro.example/menu'],
  ['a document', 'https://bistro.example/menu.pdf', inViewer],
  ['one that is in the viewer already', inViewer, inViewer],
  ['an ending in capitals', 'https://bistro.example/menu.PDF', 'https://bistro.example/menu.PDF'],
  ['a script', 'javascript:alert(1)//.pdf', undefined],
  ['a link into the app', 'savora://pay', undefined],
])('%s', (_, link, opened) => {
  expect(menuAddress(link)).toBe(opened);
});
