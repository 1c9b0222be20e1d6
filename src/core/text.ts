/** Keeps a parenthesis and the word beside it on one line. */
export const zeroWidthSpace = '\u200B';

export const wrapTextInParentheses = (text: string) =>
  `(${zeroWidthSpace}${text}${zeroWidthSpace})`;

export const formatTextWithParentheses = (text: string) =>
  text.replaceAll('(', `(${zeroWidthSpace}`).replaceAll(')', `${zeroWidthSpace})`);

/** "Ann", "Ann & Bob", "Ann, Bob & Cem". */
export function formatArrayToTextList(texts: string[]): string {
  const last = texts.at(-1) ?? '';
  return texts.length < 2 ? last : `${texts.slice(0, -1).join(', ')} & ${last}`;
}
