import { AnimatedIcon, type AnimatedIconProps } from '@/ui/icons/AnimatedIcon';
import { useTheme } from '@/ui/theme';

const halves =
  'M2.5 0h7A2.5 2.5 0 0 1 12 2.5V5H0V2.5A2.5 2.5 0 0 1 2.5 0zM0 6h12v2.5A2.5 2.5 0 0 1 9.5 11h-7A2.5 2.5 0 0 1 0 8.5z';

export const AnimatedGalleryViewIcon = (props: AnimatedIconProps) => (
  <AnimatedIcon solid={halves} width={12} height={12} viewBox="0 0 12 11" {...props} />
);

export const GalleryViewIcon = (props: AnimatedIconProps) => (
  <AnimatedGalleryViewIcon fill={useTheme().fontColor} {...props} />
);
