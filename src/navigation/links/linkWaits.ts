import { onlineManager } from '@tanstack/react-query';
import { noConnectionError, SavoraError } from '@/core/api/errors';
import { wait } from '@/core/async';
import { appReset, memberWipe, sessionGuard } from '@/core/session';
import { startHeartbeat } from '@/domain/heartbeat';
import { store } from '@/store/store';

/** How long the member looks at the loading overlay for one answer, in milliseconds. */
const PATIENCE = 15_000;

/** The member for whom a link came is gone. Nothing more of it may happen. */
export class SessionEndedError extends Error {}

const waitingLinks = new Set<() => void>();

function endWaitingLinks() {
  for (const end of waitingLinks) end();
}
// A rejected session shows the sign-in a second before its data is wiped.
appReset.on(endWaitingLinks);
memberWipe.on(endWaitingLinks);

/** Every wait of a link goes through here: it fails as soon as the member's session ends. */
export function inSession<T>(step: Promise<T>): Promise<T> {
  const isCurrent = sessionGuard();
  return new Promise((resolve, reject) => {
    const end = () => reject(new SessionEndedError());
    waitingLinks.add(end);
    step
      .finally(() => {
        waitingLinks.delete(end);
        if (!isCurrent()) end();
      })
      .then(resolve, reject);
  });
}

/** A server that stays silent counts as a lost connection. */
export const answerTo = <T>(request: Promise<T>): Promise<T> =>
  inSession(
    Promise.race([request, wait(PATIENCE).then(() => Promise.reject(noConnectionError()))]),
  );

/** When the pass takes too long, the link goes on with the data at hand. */
export const awaitHeartbeat = (options?: { forceStale: boolean }) =>
  inSession(Promise.race([startHeartbeat(options), wait(PATIENCE)]));

export const lacksCatalog = () => store.getState().brands.lastUpdatedAt === 0;

/** For a read that doesn't fail without a network, such as a query, which waits for its return. */
export function requireConnection(): void {
  if (!onlineManager.isOnline()) throw noConnectionError();
}

export const isLostConnection = (failure: unknown) =>
  SavoraError.fromUnknown(failure).type === 'no_connection';

/** Whether a failure ends the whole link, where a rule would go on after another one. */
export const endsLink = (failure: unknown) =>
  failure instanceof SessionEndedError || isLostConnection(failure);
