const slots: Record<string, RegExp> = {
  '0': /\d/,
  '9': /\d/, // one that may be missing
  _: /[\p{L}\d]/u,
};

/** The month and the year to the end of which a card holds. */
export const EXPIRY_MASK = '[00]/[00]';

/**
 * Shapes typed text by a mask such as "[00]/[00]" or "[____]{-}[____]": in brackets stands one slot
 * for each sign to type, and everything else is put in. Signs that fit nowhere are left out.
 */
export function applyMask(mask: string, entered: string, before = ''): string {
  let text = mask.includes('/') ? writeOut(mask, entered, before) : entered;
  if (mask === EXPIRY_MASK) text = text.replace(/^(\d\d)\D*20(?=\d)/, '$1');
  let shaped = '';
  // Put in with the sign that follows: at the end of the text they could never be deleted.
  let waiting = '';
  let typed = [...text];
  let isSlot = false;

  for (const sign of mask) {
    if ('[]'.includes(sign)) isSlot = sign === '[';
    else if (isSlot) {
      const next = typed.findIndex((candidate) => slots[sign]?.test(candidate));
      if (next < 0) break;
      shaped += waiting + typed[next];
      waiting = '';
      typed = typed.slice(next + 1);
    } else if (!'{}'.includes(sign)) waiting += sign;
  }
  return shaped;
}

/**
 * Puts the zeros into "4/5/1990" and "4.5.1990". In a whole date, where one part is typed anew, its second digit
 * takes the zero's place. In a shorter one it may follow, unless no day or month begins with the first.
 */
function writeOut(mask: string, entered: string, before: string) {
  let start = 0;
  while (start < entered.length && entered[start] === before[start]) start++;
  let end = entered.length;
  while (end > start && entered[end - 1] === before.at(end - 1 - entered.length)) end--;
  const isDeletion = start === end && entered.length < before.length;
  if (isDeletion) return entered;
  // More than one key gives at once was pasted or filled in, and is a whole date.
  if (end - start > 1) end = entered.length;
  const isWhole = before.length === mask.replace(/[[\]]/g, '').length;
  const text = isWhole ? entered.replace(/\b0(?=\d\d\/)/, '') : entered;
  return text.replace(/\b[1-9](?=[\s./-])/g, (digit, place) =>
    place + (isWhole || digit > '3' ? 0 : 1) < end ? `0${digit}` : digit,
  );
}
