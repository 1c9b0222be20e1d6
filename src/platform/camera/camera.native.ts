import { openSettings } from 'expo-linking';
import type { Camera } from './camera.types';
import { CodeScanner, isAllowed, requestPermission } from './codeScanner';

export const camera: Camera = { isAllowed, requestPermission, openSettings, CodeScanner };
