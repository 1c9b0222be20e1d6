const SHOWN_AT_FIRST = 10;

/** Which options stand on the page, and which behind its "+". What the member has asked for is shown. */
export function shownOptions(options: string[], askedFor: string[]) {
  const shown = [...new Set([...options.slice(0, SHOWN_AT_FIRST), ...askedFor])];
  return {
    shown,
    more: options.filter((option) => !shown.includes(option)),
    offersMore: shown.length >= SHOWN_AT_FIRST,
  };
}
