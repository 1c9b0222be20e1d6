import type { TabError, TabStatus } from '../history/orderHistory';

/** The card that the tab is charged to has failed. */
export const isTabCardError = (status: TabStatus): boolean =>
  status === 'stripe_error_no_holds' || status === 'stripe_error_pending_holds';

/** As the staff read it: "417 902". */
export const formatTabCode = (code: string | undefined): string | undefined =>
  code ? `${code.slice(0, 3)} ${code.slice(3)}` : undefined;

/** What to tell the member of a tab whose card has failed. The server's own words come first. */
export function getTabErrorCopy(errors: TabError[], status: TabStatus): TabError {
  const [error] = errors;
  if (error?.headline) return error;
  return status === 'stripe_error_pending_holds'
    ? {
        headline: 'Card limit reached',
        message:
          "Please close your current tab with your server. If you'd like to order more, please open a new tab with a different payment method.",
      }
    : {
        headline: 'Card declined',
        message: 'Please select a new payment method to link to your tab',
      };
}
