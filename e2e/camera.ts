import type { Page } from '@playwright/test';
import { encode } from 'uqr';

declare global {
  interface Window {
    /** The squares of the code in front of the camera, row by row. */
    codeInView?: boolean[][];
  }
}

/** Gives the browser a camera that sees a white wall. The app's own decoder reads its picture. */
export const installCamera = (page: Page) =>
  page.addInitScript(() => {
    navigator.mediaDevices.getUserMedia = async () => {
      const canvas = Object.assign(document.createElement('canvas'), { width: 480, height: 640 });
      const picture = canvas.getContext('2d');
      setInterval(() => {
        if (!picture) return;
        picture.fillStyle = 'white';
        picture.fillRect(0, 0, 480, 640);
        picture.fillStyle = 'black';
        for (const [y, row] of (window.codeInView ?? []).entries())
          for (const [x, isDark] of row.entries())
            if (isDark) picture.fillRect(90 + 8 * x, 170 + 8 * y, 8, 8);
      }, 100);
      return canvas.captureStream();
    };
  });

export const holdUpCode = (page: Page, text: string) =>
  page.evaluate((squares) => {
    window.codeInView = squares;
  }, encode(text).data);
