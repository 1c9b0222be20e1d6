export const DEFAULT_CREDIT_BACK_RATE = 0.2;

/** A day that pays more than the usual makes the restaurant a "Savora Pick". */
export const isBoosted = (rate: number) => rate > DEFAULT_CREDIT_BACK_RATE;
