/** Says why a member would charge the whole bill to their card. */
export const cardModeDetail = (maxCreditBackLabel: string | undefined) =>
  maxCreditBackLabel ? `Earn ${maxCreditBackLabel} Cash Back` : 'Keep your balance and rewards';
