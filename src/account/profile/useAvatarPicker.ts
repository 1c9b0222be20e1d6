import type { PickedPicture } from '@/domain/member/profile';
import { useCamera } from '../help/cameraPicker';

/** Opens the choice between camera and library. A cancelled picker changes nothing. */
export const useAvatarPicker = (updateAvatar: (picture: PickedPicture) => Promise<void>) =>
  useCamera({
    // The menu would stay open for as long as a returned promise does.
    onHandle({ assets: [photo] }) {
      if (photo) updateAvatar({ uri: photo.uri, base64: photo.base64 });
    },
  }).cameraOptions;
