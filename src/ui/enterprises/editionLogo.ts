import savora from '@/assets/images/savora.png';
import savoraDark from '@/assets/images/savora-dark.png';
import tolvo from '@/assets/images/tolvo.png';
import tolvoDark from '@/assets/images/tolvo-dark.png';
import type { ThemedImage } from '@/core/images';
import { Target } from '@/store/target';

const logos = {
  tolvo: { light: tolvoDark, dark: tolvo },
  default: { light: savoraDark, dark: savora },
};

export const editionLogo = (): ThemedImage => Target.select(logos);
