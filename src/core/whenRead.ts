import { appStateStore } from './appState';

/** A modal that tells the member something. */
export type News = {
  /** Resolves when it begins to go: with true when it is the member who closes it. */
  closing: Promise<boolean>;
  isOnTop(): boolean;
};

/** Whoever has had news before their eyes for so long has read them, in milliseconds. */
const READING_TIME = 3000;
const GLANCE = 250;

/**
 * Calls back once: with true when the member has read the news, or has closed them, and with false when a link or
 * another modal has taken them away before.
 */
export function whenRead(news: News, settle: (isRead: boolean) => void): void {
  let seen = 0;
  let isSettled = false;
  const glances = setInterval(() => {
    const { status = 'active' } = appStateStore.current;
    if (status === 'active' && news.isOnTop()) seen += GLANCE;
    if (seen >= READING_TIME) end(true);
  }, GLANCE);

  function end(isRead: boolean) {
    clearInterval(glances);
    if (isSettled) return;
    isSettled = true;
    settle(isRead);
  }
  news.closing.then(end);
}
