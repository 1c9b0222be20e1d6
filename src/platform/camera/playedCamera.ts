import { useEffect } from 'react';
import { emitter } from '../emitter';
import { onPageMessage } from '../framingPage';
import { openScript } from '../script';
import type { Camera, CodeScannerProps } from './camera.types';

const script = openScript<'granted'>('camera');
const codes = emitter<[text: string]>();

onPageMessage('code', codes.emit);

function CodeScanner({ onCode }: CodeScannerProps) {
  useEffect(() => codes.subscribe(onCode), [onCode]);
  return null;
}

const played: Camera = {
  isAllowed: async () => true,
  requestPermission: async () => true,
  openSettings: async () => {},
  CodeScanner,
};

/** Where the page around the app plays the camera: it has no picture, and reads what the page shows it. */
export const playedCamera = script.read().permission ? played : undefined;
