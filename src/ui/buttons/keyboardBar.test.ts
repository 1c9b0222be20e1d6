import { expect, test } from 'vitest';
import { barGeometry } from './keyboardBar';

const iPhone = {
  isVisible: true,
  isKeyboardShown: false,
  bottomInset: 34,
  screenHeight: 800,
  isIOS: true,
};

test.each([
  ['at rest', {}, { height: 104, shift: 13 }],
  ['with the keyboard', { isKeyboardShown: true }, { height: 84, shift: 13 }],
  ['hidden, all of it is below the edge', { isVisible: false }, { height: 104, shift: 104 }],
  ['without a safe area', { bottomInset: 0 }, { height: 100, shift: 13 }],
  [
    'on a small Android phone',
    { bottomInset: 0, isIOS: false, screenHeight: 640 },
    { height: 70, shift: 0 },
  ],
])('%s', (_, differs, geometry) => {
  expect(barGeometry({ ...iPhone, ...differs })).toEqual(geometry);
});
