import type { ModalRows } from '../row';
import { common } from './common';
import { explore } from './explore';
import { gifting } from './gifting';
import { help } from './help';
import { membership } from './membership';
import { payment } from './payment';
import { prompts } from './prompts';
import { restaurant } from './restaurant';
import { rewards } from './rewards';
import { success } from './success';
import { wallet } from './wallet';

export const modals: ModalRows = {
  ...common,
  ...explore,
  ...gifting,
  ...help,
  ...membership,
  ...payment,
  ...prompts,
  ...restaurant,
  ...rewards,
  ...success,
  ...wallet,
};
