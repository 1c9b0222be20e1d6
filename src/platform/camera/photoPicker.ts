import type { PhotoPicker, PickedPhoto, PickerResult } from './photoPicker.types';

/** A browser without a camera of its own offers its files both times. */
export const photoPicker: PhotoPicker = {
  takePhoto: () => pick({ capture: 'environment' }),
  selectPhoto: () => pick({}),
};

async function pick(source: { capture?: string }): Promise<PickerResult> {
  const input = document.createElement('input');
  Object.assign(input, { type: 'file', accept: 'image/*', hidden: true, ...source });
  // Safari tells nothing to an input that isn't in the page.
  document.body.append(input);
  await new Promise((resolve) => {
    input.onchange = resolve;
    input.oncancel = resolve;
    input.click();
  });
  input.remove();
  const file = input.files?.[0];
  return { assets: file ? [await readPhoto(file)] : [] };
}

async function readPhoto(file: File): Promise<PickedPhoto> {
  const picture = new Image();
  picture.src = URL.createObjectURL(file);
  const [base64] = await Promise.all([readBase64(file), picture.decode()]);
  return {
    uri: picture.src,
    width: picture.naturalWidth,
    height: picture.naturalHeight,
    type: file.type,
    base64,
    fileName: file.name,
  };
}

const readBase64 = (file: File) =>
  new Promise<string>((resolve, reject) => {
    const reader = new FileReader();
    reader.onload = () => resolve(String(reader.result).replace(/^[^,]*,/, ''));
    reader.onerror = () => reject(reader.error);
    reader.readAsDataURL(file);
  });
