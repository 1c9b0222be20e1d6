import { isDevice } from 'expo-device';
import {
  getCameraPermissionsAsync,
  type ImagePickerAsset,
  type ImagePickerOptions,
  type ImagePickerResult,
  launchCameraAsync,
  launchImageLibraryAsync,
  requestCameraPermissionsAsync,
} from 'expo-image-picker';
// biome-ignore lint/correctness/useReactNativePlatformComponents: only used on Android.
import { PermissionsAndroid, Platform } from 'react-native';
import type { PhotoPicker, PickedPhoto, PickerResult } from './photoPicker.types';

const isAndroid = Platform.OS === 'android';

const options: ImagePickerOptions = { mediaTypes: 'images', quality: 1, base64: true };

export const photoPicker: PhotoPicker = {
  async takePhoto() {
    await hasPermission();
    // On iOS the picker never asks by itself. On Android it would ask again right after a refusal.
    const { granted } = await (isAndroid
      ? getCameraPermissionsAsync()
      : requestCameraPermissionsAsync());
    if (!granted) throw new Error('The camera may not be used');
    // A simulated iPhone has none, and opening it would end the app.
    if (!isAndroid && !isDevice) throw new Error('There is no camera');
    return toResult(await launchCameraAsync(options));
  },
  async selectPhoto() {
    await hasPermission();
    return toResult(await launchImageLibraryAsync(options));
  },
};

/** Asks on Android. The answer doesn't matter here: newer systems never grant the storage, and need none. */
async function hasPermission() {
  if (!isAndroid) return;
  const { CAMERA, WRITE_EXTERNAL_STORAGE } = PermissionsAndroid.PERMISSIONS;
  const needed = [CAMERA, WRITE_EXTERNAL_STORAGE];
  const granted = await Promise.all(needed.map((name) => PermissionsAndroid.check(name)));
  if (granted.includes(false)) await PermissionsAndroid.requestMultiple(needed);
}

const toResult = ({ assets }: ImagePickerResult): PickerResult => ({
  assets: (assets ?? []).map(toPhoto),
});

function toPhoto(asset: ImagePickerAsset): PickedPhoto {
  const { uri, width, height, base64, mimeType } = asset;
  if (!base64) throw new Error('The photo could not be read');
  // A photo that an iPhone has just taken has no name.
  const fileName = asset.fileName ?? 'photo.jpg';
  // iOS gives the data as JPEG, but tells the type and the name of the original, such as HEIC.
  const format = isAndroid
    ? { type: mimeType ?? 'image/jpeg', fileName }
    : { type: 'image/jpeg', fileName: fileName.replace(/\.\w+$/, '.jpg') };
  return { uri, width, height, base64, ...format };
}
