import header from '@/assets/images/universal/header.jpg';
import tolvoHeader from '@/assets/images/universal/header-tolvo.jpg';
import { Target } from '@/store/target';
import { editionLogo } from '@/ui/enterprises/editionLogo';

/** The pictures of the cash balance. Getters, since the edition is known only once the app runs. */
export const CASH_BRANDING = {
  get header() {
    return Target.select({ tolvo: tolvoHeader, default: header });
  },
  get logo() {
    return editionLogo();
  },
};
