// What phones and browsers share: one library serves both.
import { type BarcodeSettings, Camera, CameraView, type PermissionResponse } from 'expo-camera';
import type { CodeScannerProps } from './camera.types';

const isGranted = (answer: Promise<PermissionResponse>) =>
  answer.then(
    ({ granted }) => granted,
    () => false,
  );

export const isAllowed = () => isGranted(Camera.getCameraPermissionsAsync());
export const requestPermission = () => isGranted(Camera.requestCameraPermissionsAsync());

const codes: BarcodeSettings = { barcodeTypes: ['qr', 'ean13'] };

export const CodeScanner = ({ onCode, style }: CodeScannerProps) => (
  <CameraView
    facing="back"
    barcodeScannerSettings={codes}
    onBarcodeScanned={({ data }) => onCode(data)}
    style={style}
  />
);
