import { useRef, useState } from 'react';
import { wait } from '@/core/async';
import { now } from '@/core/clock';
import { useDebounce } from '@/core/hooks/useDebounce';
import { useRefState } from '@/core/hooks/useRefState';
import { useLatest } from '../useLatest';
import { initialStack, nextPage, popPages, push, removePages, replaceTop } from './pageStack';

/** What every page can do with the stack that it stands on. */
export type PagerOperations = {
  /** To the page that follows on the list. Only the top page moves on, so a second press does nothing. */
  goToNext(): void;
  /** The next page takes this one's place. */
  replaceWithNext(): void;
  /** To any page, beside the list. */
  goToPage(pageKey: string, props?: object): void;
  replaceWithPage(pageKey: string, props?: object): void;
  goBack(count?: number): void;
  /** Takes the page off the stack, wherever it stands. */
  removePage(): void;
  /** Shows a spinner while the step runs. The step itself moves the stack on. */
  goToLoader(step: LoaderStep, props?: object): void;
  /** Shows a spinner while the step runs, then the next page. */
  transitionToNext(step: () => Promise<unknown>, props?: object): void;
};

/** Gets the properties of the spinner's own page. */
export type LoaderStep = (page: PagerOperations & Record<string, unknown>) => Promise<unknown>;

export const LOADER = 'loader-';
export const isLoader = (pageKey?: string) => pageKey?.startsWith(LOADER) ?? false;

type PageStackOptions = {
  list: string[];
  initialPage?: string;
  isKnown: (pageKey: string) => boolean;
  onEnd: () => void;
  /** Called before pages are taken off, with the place of the one that will be on top. */
  onBack: (place: number) => void;
};

const MOVE_WAIT = 350;

export function usePageStack(options: PageStackOptions) {
  const latest = useLatest(options);
  const [initial] = useState(() => initialStack(options.list, options.initialPage));
  const [stack, setStack, current] = useRefState(initial);
  const hasMoved = useRef(false);
  const removal = useRef<ReturnType<typeof setTimeout>>(undefined);

  const isOnTop = (id: number) => current.current.at(-1)?.id === id;

  // On the next frame, when the list has caught up with what the page has just changed.
  const onNextFrame = (move: () => void) => {
    hasMoved.current = true;
    requestAnimationFrame(move);
  };
  const advance = (place: typeof push, caller?: number) =>
    onNextFrame(() => {
      if (caller !== undefined && !isOnTop(caller)) return;
      const pageKey = nextPage(current.current, latest.current.list);
      if (pageKey) setStack((pages) => place(pages, { pageKey }));
      else latest.current.onEnd();
    });
  const fork = (pageKey: string, props?: object) => {
    if (!isLoader(pageKey) && !latest.current.isKnown(pageKey)) return;
    hasMoved.current = true;
    setStack((pages) => push(pages, { pageKey, isFork: true, props }));
  };
  const replace = (pageKey: string, props?: object) => {
    if (latest.current.isKnown(pageKey))
      onNextFrame(() => setStack((pages) => replaceTop(pages, { pageKey, isFork: true, props })));
  };
  const back = (count: unknown) => {
    hasMoved.current = true;
    // A press handler passes its event along.
    const rest = popPages(current.current, typeof count === 'number' ? count : 1);
    latest.current.onBack(rest.length - 1);
    setStack(rest);
  };
  const remove = (pageKey: string) => {
    clearTimeout(removal.current);
    removal.current = setTimeout(() => setStack((pages) => removePages(pages, pageKey)), MOVE_WAIT);
  };

  const goToNext = useDebounce(() => advance(push), MOVE_WAIT);
  const goToPage = useDebounce(fork, MOVE_WAIT);
  const replaceWithPage = useDebounce(replace, MOVE_WAIT);
  const goBack = useDebounce(back, 50, [stack]) as PagerOperations['goBack'];
  const goToLoader = useDebounce(
    (step: LoaderStep, props?: object) => fork(LOADER + now(), { step, ...props }),
    MOVE_WAIT,
    [stack],
  );
  const transitionToNext: PagerOperations['transitionToNext'] = (step, props) =>
    goToLoader(async ({ replaceWithNext }) => {
      await step();
      await wait(100);
      replaceWithNext();
    }, props);

  const shared = { goToPage, replaceWithPage, goBack, goToLoader, transitionToNext };

  return {
    stack,
    hasMoved,
    /** For what stands outside the pages. */
    controls: { ...shared, goToNext },
    operationsOf(page: { id: number; pageKey: string }): PagerOperations {
      const bound = {
        ...shared,
        goToNext: () => advance(push, page.id),
        replaceWithNext: () => advance(replaceTop, page.id),
        removePage: () => remove(page.pageKey),
      };
      if (!isLoader(page.pageKey)) return bound;

      // The member may have gone back while the step ran: then its end moves nothing. And as it
      // comes only once, no throttle may swallow it.
      const whileOnTop =
        <Args extends unknown[]>(move: (...args: Args) => void) =>
        (...args: Args) => {
          if (isOnTop(page.id)) move(...args);
        };
      return {
        ...bound,
        goToPage: whileOnTop(fork),
        replaceWithPage: whileOnTop(replace),
        goBack: whileOnTop((count?: number) => back(count)),
        goToLoader: whileOnTop(goToLoader),
        transitionToNext: whileOnTop(transitionToNext),
      };
    },
  };
}
