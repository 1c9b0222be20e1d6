import { now } from '../clock';

const LENGTH = 300_000;

let startedAt: number | undefined;

/**
 * When the present session began. It lasts five minutes from its first use, whatever happens in it;
 * the first use after that begins the next.
 */
export function getSessionId(): number {
  const time = now();
  if (startedAt === undefined || time - startedAt > LENGTH) startedAt = time;
  return startedAt;
}

export const endSession = () => {
  startedAt = undefined;
};
