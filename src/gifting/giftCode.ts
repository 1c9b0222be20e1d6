/** Seven, four and seven letters or digits. The field writes the dashes. */
export const GIFT_CODE_MASK = '[_______]{-}[____]{-}[_______]';

export const GIFT_CODE_LENGTH = 20;
