import { memberWipe } from '@/core/session';
import type { Trace } from './attempts';

/** A press that is with the runner. It stays under way until the member has been told. */
export type Run = {
  signOut: AbortController;
  /** Nothing when it has sent nothing, or the member has left its page. */
  outcome: Promise<unknown>;
  /** Aborted once the member reads that its end isn't known yet. */
  doubt: AbortSignal;
  trace?: Trace;
};

/** By subject. */
export const underWay = new Map<string, Run>();
/** By subject, the page that has pressed last. As long as it stands, the member hears of the end there. */
export const pages = new Map<string, AbortSignal>();

memberWipe.on(() => {
  for (const { signOut } of underWay.values()) signOut.abort();
  underWay.clear();
  pages.clear();
});

/** A press will tell the member, or the next one on its page. */
export const isAtHand = (subject: string) =>
  underWay.has(subject) || pages.get(subject)?.aborted === false;

/** For a later press, which doesn't wait with this one for a server that nobody can reach. */
export const endOf = ({ outcome, doubt }: Run) =>
  new Promise<'booked' | 'failed' | 'nothing sent' | 'in doubt'>((resolve) => {
    const giveUp = () => resolve('in doubt');
    if (doubt.aborted) giveUp();
    doubt.addEventListener('abort', giveUp);
    outcome.then(
      (booked) => resolve(booked === undefined ? 'nothing sent' : 'booked'),
      () => resolve('failed'),
    );
  });
