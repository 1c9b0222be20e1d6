import type { Validator } from '@/ui/fields/formInput';

export const addressLine2Validator: Validator = (text) => {
  if (text.trim().length > 30) return 'Must be less than 30 characters.';
  return /^[A-Za-z0-9 .'\-#@%&/]*$/.test(text) || 'Address contains invalid characters.';
};
