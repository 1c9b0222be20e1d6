import type { LocalVideo, ThemedImage } from '@/core/images';
import { Target } from '@/store/target';
import { getLocalVideo } from '@/ui/localVideos';

type LoginVideo = {
  id: string;
  poster?: ThemedImage;
  source?: { light: LocalVideo; dark: LocalVideo };
};

/** What moves behind the sign-in form. */
export const LOGIN_VIDEO = Target.select<LoginVideo>({
  tolvo: { id: 'default-video' },
  default: {
    id: 'default-video',
    poster: {
      light: require('@/assets/images/login/plating-light.webp'),
      dark: require('@/assets/images/login/plating-dark.webp'),
    },
    source: { light: getLocalVideo('platingLight'), dark: getLocalVideo('plating') },
  },
});
