import decoder from 'zxing-wasm/reader/zxing_reader.wasm';
import type { Camera } from './camera.types';
import { CodeScanner, isAllowed, requestPermission } from './codeScanner';
import { playedCamera } from './playedCamera';

const ownDecoder = { overrides: { locateFile: () => decoder } };

/** Left to itself, the scanner would fetch its decoder from the internet. */
async function prepareWhenAllowed(permission: Promise<boolean>) {
  if (!(await permission)) return false;
  try {
    (await import('barcode-detector')).prepareZXingModule(ownDecoder);
    return true;
  } catch {
    return false;
  }
}

export const camera: Camera = playedCamera ?? {
  isAllowed: () => prepareWhenAllowed(isAllowed()),
  requestPermission: () => prepareWhenAllowed(requestPermission()),
  // A page can't open the browser's settings.
  openSettings: async () => {},
  CodeScanner,
};
