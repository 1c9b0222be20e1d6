/** Seven, four and seven letters or digits. The field writes the dashes. */
export const GIFT_CODE_MASK = '[_______]{-}[____]{-}[_______]';

const GIFT_CODE_LENGTH = 20;

/** An input's own limit would count the blanks of a pasted code, and cut off its end. */
export const typedCode = (text: string) => text.replace(/\s/g, '').slice(0, GIFT_CODE_LENGTH);
