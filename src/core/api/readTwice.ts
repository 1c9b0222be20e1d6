import { failureStatus } from './errors';

/**
 * For a read that belongs to what the member has just done, as signing in or paying: one failure of the
 * server doesn't spoil it.
 */
export async function readTwice<T>(read: () => Promise<T>): Promise<T> {
  try {
    return await read();
  } catch (failure) {
    if ((failureStatus(failure) ?? 0) < 500) throw failure;
    return read();
  }
}
