import { sessionGuard } from '@/core/session';
import type { PickedPicture } from '@/domain/member/profile';
import { useAlert } from '@/ui/alert/useAlert';
import { useCamera } from '../help/cameraPicker';

/** Opens the choice between camera and library. A cancelled picker changes nothing. */
export function useAvatarPicker(updateAvatar: (picture: PickedPicture) => Promise<boolean>) {
  const { alert } = useAlert();

  async function save(picture: PickedPicture) {
    const isCurrent = sessionGuard();
    const isSaved = await updateAvatar(picture);
    if (isSaved || !isCurrent()) return;
    alert('Your picture wasn’t saved', 'Please try again in a moment.', { status: 'error' });
  }

  return useCamera({
    // The menu would stay open for as long as a returned promise does.
    onHandle({ assets: [photo] }) {
      if (photo) save({ uri: photo.uri, base64: photo.base64 });
    },
  }).cameraOptions;
}
