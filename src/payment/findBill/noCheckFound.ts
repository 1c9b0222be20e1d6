import type { AlertConfig } from '@/ui/alert/alertConfig';

/** For a number that no open bill has. Without a word, the button would seem to do nothing. */
export const NO_CHECK_FOUND: AlertConfig = {
  title: 'We can’t find your check',
  body: 'Please look at the number again, or ask your server for help.',
  status: 'error',
};
