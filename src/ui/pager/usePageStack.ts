import { useEffect, useRef, useState } from 'react';
import { wait } from '@/core/async';
import { now } from '@/core/clock';
import { useDebounce } from '@/core/hooks/useDebounce';
import { useLatest } from '@/core/hooks/useLatest';
import { useRefState } from '@/core/hooks/useRefState';
import type { AnyPages, LoaderCallback, PagerOperations } from './pagerTypes';
import {
  initialStack,
  nextPage,
  pagesAbove,
  popPages,
  push,
  removePages,
  replaceTop,
} from './pageStack';

type Operations = PagerOperations<AnyPages>;

const LOADER = 'loader-';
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

  // A move waits for the next drawing: only then has the list caught up with what the page has just
  // changed. The next frame may come before that.
  const [waitingMove, setWaitingMove] = useState<() => void>();
  useEffect(() => void waitingMove?.(), [waitingMove]);
  const onceDrawn = (move: () => void) => {
    hasMoved.current = true;
    setWaitingMove(() => move);
  };
  const advance = (place: typeof push, caller?: number) =>
    onceDrawn(() => {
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
      onceDrawn(() => setStack((pages) => replaceTop(pages, { pageKey, isFork: true, props })));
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
  const goBack = useDebounce(back, 50, [stack]) as Operations['goBack'];
  const goBackTo = (pageKey: string) => goBack(pagesAbove(current.current, pageKey));
  const goToLoader = useDebounce(
    (callback: LoaderCallback<AnyPages>, props?: object) =>
      fork(LOADER + now(), { ...props, callback }),
    MOVE_WAIT,
    [stack],
  );
  const transitionToNext: Operations['transitionToNext'] = (step, props) =>
    goToLoader(async ({ replaceWithNext }) => {
      await step();
      await wait(100);
      replaceWithNext();
    }, props);

  const shared = { goToPage, replaceWithPage, goBack, goBackTo, goToLoader, transitionToNext };

  return {
    stack,
    hasMoved,
    /** For what stands outside the pages. */
    controls: { ...shared, goToNext },
    operationsOf(page: { id: number; pageKey: string }): Operations {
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
        goBackTo: whileOnTop((pageKey: string) => back(pagesAbove(current.current, pageKey))),
        goToLoader: whileOnTop(goToLoader),
        transitionToNext: whileOnTop(transitionToNext),
      };
    },
  };
}
