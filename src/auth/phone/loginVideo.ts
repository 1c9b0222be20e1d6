import type { ThemedImage } from '@/core/images';
import { Target } from '@/store/target';

type LoginVideo = { id: string; poster?: ThemedImage };

const plating: ThemedImage = {
  light: require('@/assets/images/login/plating-light.webp'),
  dark: require('@/assets/images/login/plating-dark.webp'),
};

/** What moves behind the sign-in form. Its still picture stands for it as long as there is no film. */
export const LOGIN_VIDEO = Target.select<LoginVideo>({
  tolvo: { id: 'default-video' },
  default: { id: 'default-video', poster: plating },
});
