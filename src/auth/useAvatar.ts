import { useRefState } from '@/core/hooks/useRefState';
import type { PickedPicture } from '@/domain/member/profile';
import { useSelector } from '@/domain/selectors';
import { store } from '@/store/store';
import { updateUser } from '@/store/userSlice';
import { uploadAvatar } from './uploadAvatar';

/** The member's picture, or the one that takes its place. */
export function useAvatar() {
  const stored = useSelector(({ user }) => user.avatar);
  const [picked, setPicked, latestPicked] = useRefState<PickedPicture | undefined>(undefined);

  /** Tells whether it has worked. If not, the former picture is shown again. */
  async function upload(picture: PickedPicture) {
    const avatar = await uploadAvatar(picture);
    if (avatar) store.dispatch(updateUser({ avatar }));
    if (latestPicked.current === picture) setPicked(undefined);
    return avatar !== undefined;
  }

  return {
    avatar: picked ?? stored,
    setAvatar: setPicked,
    async uploadPicked() {
      if (latestPicked.current) await upload(latestPicked.current);
    },
    updateAvatar(picture: PickedPicture) {
      setPicked(picture);
      return upload(picture);
    },
  };
}
