/** One page that is open in a page stack. */
export type PagerPage = {
  /** Tells it from another opening of the same page. */
  id: number;
  pageKey: string;
  /** It was opened by name, beside the list: it doesn't count as a step along the list. */
  isFork: boolean;
  /** It took the place of the page before it. */
  isReplacement: boolean;
  /** Its own properties. */
  props?: object;
};

let opened = 0;

type Opening = Omit<Partial<PagerPage>, 'id'> & { pageKey: string };

const toPage = (page: Opening): PagerPage => {
  opened += 1;
  return { isFork: false, isReplacement: false, ...page, id: opened };
};

/** The stack that a wizard opens with: the list up to its first page, so that "back" walks it. */
export function initialStack(list: string[], initialPage?: string): PagerPage[] {
  const end = initialPage === undefined ? 0 : Math.max(0, list.indexOf(initialPage));
  return list.slice(0, end + 1).map((pageKey) => toPage({ pageKey }));
}

/** The list's page after as many of its pages as stand on the stack; none at the end of the list. */
export const nextPage = (stack: PagerPage[], list: string[]): string | undefined =>
  list[stack.filter((page) => !page.isFork && list.includes(page.pageKey)).length];

export const push = (stack: PagerPage[], page: Opening): PagerPage[] => [...stack, toPage(page)];

export const replaceTop = (stack: PagerPage[], page: Opening): PagerPage[] => [
  ...stack.slice(0, -1),
  toPage({ ...page, isReplacement: true }),
];

/** One page always stays. */
export const popPages = (stack: PagerPage[], count: number): PagerPage[] =>
  count > 0 && stack.length > 1 ? stack.slice(0, Math.max(stack.length - count, 1)) : stack;

/** How many pages cover the nearest one of that key: none when it isn't open. */
export function pagesAbove(stack: PagerPage[], pageKey: string): number {
  const place = stack.findLastIndex((page) => page.pageKey === pageKey);
  return place < 0 ? 0 : stack.length - 1 - place;
}

export const removePages = (stack: PagerPage[], pageKey: string): PagerPage[] =>
  stack.filter((page) => page.pageKey !== pageKey);

/** The names whose flag is set, in their order. */
export const createPageList = <Config, Key extends keyof Config & string>(
  _config: Config,
  flags: Record<Key, unknown>,
): Key[] => (Object.keys(flags) as Key[]).filter((key) => flags[key]);
