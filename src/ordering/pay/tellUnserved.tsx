import { ask } from '@/ui/alert/ask';
import { WarningIcon } from '@/ui/icons';

/** The kitchen has closed, or the hours of a menu are over. */
export const tellUnserved = () =>
  ask({
    title: 'Invalid Items',
    body: 'There are some items in your basket that are no longer available, please change your pickup time or remove them to checkout.',
    icon: <WarningIcon width={54} height={54} />,
    actions: [{ text: 'Okay' }],
  });
