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
  // "1/30" is written out, unless it is what a deletion leaves of "12/30".
  let text = isCutFrom(before, entered) ? entered : entered.replace(/\b\d\//g, '0$&');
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

function isCutFrom(before: string, text: string) {
  const end = [...text].findIndex((sign, place) => sign !== before[place]);
  return text.length < before.length && (end < 0 || before.endsWith(text.slice(end)));
}
