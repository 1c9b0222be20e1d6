import { Keyboard } from 'react-native';
import { photoPicker } from '@/platform/camera/photoPicker';
import type { PickerResult } from '@/platform/camera/photoPicker.types';
import { useModal } from '@/ui/modals/useModal';

export const takePhotoWithCamera = () => photoPicker.takePhoto();

export const selectPhotoFromGallery = () => photoPicker.selectPhoto();

type CameraOptions = {
  takeLabel?: string;
  selectLabel?: string;
  /** Also called when the member has cancelled the picker, but not when it has failed. */
  onHandle?: (result: PickerResult) => unknown;
};

/** One photo, from the camera or from the library. */
export function useCamera({
  takeLabel = 'Take a photo',
  selectLabel = 'Upload a photo',
  onHandle,
}: CameraOptions = {}) {
  const { openModal } = useModal();
  const takePhoto = () => takePhotoWithCamera().then(onHandle);
  const getPhoto = () => selectPhotoFromGallery().then(onHandle);
  return {
    takePhoto,
    getPhoto,
    /** Lets the member choose between the two. */
    cameraOptions() {
      Keyboard.dismiss();
      openModal('ContextMenu', {
        actions: [
          { label: takeLabel, onPress: takePhoto },
          { label: selectLabel, onPress: getPhoto },
        ],
      });
    },
  };
}
