import { showToast } from '@/ui/feedback/toast';

const refuse = (reason: string) => showToast(reason, { hapticFeedback: 'notificationError' });

export const tellStockLimit = (name: string) =>
  refuse(`There are limited quantities of "${name}" available`);

export const tellGroupIsFull = (name: string) =>
  refuse(`You have reached the maximum selections\nfor "${name}"`);
