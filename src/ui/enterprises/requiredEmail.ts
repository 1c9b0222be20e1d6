import type { Enterprise } from './enterpriseRecord';

/** ".edu, .org or .net" */
export const requiredEmailLabel = (endings: string[]) =>
  [endings.slice(0, -1).join(', '), ...endings.slice(-1)].filter(Boolean).join(' or ');

export function requiredEmailMessage({
  appId,
  requiredEmailDisplay,
}: Pick<Enterprise, 'appId' | 'requiredEmailDisplay'>): string {
  const label = appId === 'tolvo' ? '.edu' : requiredEmailLabel(requiredEmailDisplay);
  return ['Please enter a valid', label, 'email address.'].filter(Boolean).join(' ');
}
