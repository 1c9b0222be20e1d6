import type { ComponentType } from 'react';
import type { PagerPage } from './pageStack';

/**
 * A page stack is described by a map from each page's key to the properties it is opened with:
 *
 *     type PayPages = { Review: object; AddCard: { isFirst: boolean } };
 *     const config: PagerConfig<PayPages, { bill: Bill }> = { Review: …, AddCard: … };
 *     function ReviewPage({ bill, goToPage }: PagerPageProps<PayPages> & { bill: Bill }) …
 */
export type AnyPages = Record<string, object>;

type PageKey<Pages> = keyof Pages & string;

/** The pages that need no properties of their own: only these can stand on the list. */
export type ListPageKey<Pages> = {
  [Key in PageKey<Pages>]: object extends Pages[Key] ? Key : never;
}[PageKey<Pages>];

/** A page's key, and its properties; these can be left out when none is required. */
type Target<Pages> = {
  [Key in PageKey<Pages>]: object extends Pages[Key]
    ? [pageKey: Key, props?: Pages[Key]]
    : [pageKey: Key, props: Pages[Key]];
}[PageKey<Pages>];

/** What every page can do with the stack that it stands on. */
export type PagerOperations<Pages> = {
  /** To the page that follows on the list. Only the top page moves on, so a second press does nothing. */
  goToNext: () => void;
  /** The next page takes this one's place. */
  replaceWithNext: () => void;
  /** To any page, beside the list. */
  goToPage: (...target: Target<Pages>) => void;
  replaceWithPage: (...target: Target<Pages>) => void;
  goBack: (count?: number) => void;
  /** Back to the nearest page of that key. Nothing happens when none is open. */
  goBackTo: (pageKey: PageKey<Pages>) => void;
  /** Takes the page off the stack, wherever it stands. */
  removePage: () => void;
  /** Shows a spinner while the callback runs. The callback itself moves the stack on. */
  goToLoader: (callback: LoaderCallback<Pages>, props?: object) => void;
  /** Shows a spinner while the step runs, then the next page. */
  transitionToNext: (step: () => Promise<unknown>, props?: object) => void;
};

/** Gets the properties of the spinner's own page, and can ask whether the member still waits there. */
export type LoaderCallback<Pages> = (
  loader: PagerPageProps<Pages>,
  isAwaited: () => boolean,
) => Promise<unknown>;

/**
 * What every page gets, besides the pager's `pageProps` and its own properties. A page that serves
 * several stacks names only the pages that it opens.
 */
export type PagerPageProps<Pages = object> = PagerOperations<Pages> & {
  index: number;
  isActive: boolean;
  isHidden: boolean;
  currentPageIndex: number;
  canGoBack: boolean;
  /** Closes the whole wizard. */
  closeModal?: () => void;
  setFullScreen?: (fullScreen: boolean) => void;
};

export type PagerPageConfig<Props> = {
  title?: string;
  component: ComponentType<Props>;
  fullScreen?: boolean;
  /** Without it, "back" shows on every page but the first. */
  showBackButton?: boolean;
  hideCloseButton?: boolean;
  centerTitle?: boolean;
  /** No swiping back from this page. */
  disableGestures?: boolean;
};

/** `Shared` is what the pager's `pageProps` hand to every page. */
export type PagerConfig<Pages, Shared = object> = {
  [Key in keyof Pages]: PagerPageConfig<Shared & PagerPageProps<Pages> & Pages[Key]>;
};

export type PagerHeaderProps = {
  title: string;
  onBack: () => void;
  pages: PagerPage[];
  showBackButton: boolean;
  hideCloseButton?: boolean;
  centerTitle?: boolean;
};

export type PagerFooterProps = {
  goBack: () => void;
  goToNext: () => void;
  currentIndex: number;
  numOfPages: number;
};

export type PagerControls<Pages> = Pick<
  PagerOperations<Pages>,
  'goToNext' | 'goToPage' | 'goBack' | 'goBackTo' | 'replaceWithPage'
> & {
  getCurrentPage(): PagerPage | undefined;
  canGoBack(): boolean;
};
