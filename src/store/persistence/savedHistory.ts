import type { Store } from '@reduxjs/toolkit';
import { afterInteractions, inTurn, newestGuard } from '@/core/async';
import { parse, stringify } from '@/core/json';
import { list, record, text } from '@/core/shapes';
import { largeStore } from '@/platform/storage/largeStore';
import { type HistoryState, historyFields, setHistory } from '../historySlice';
import type { Transaction } from '../records/transaction';

// Thousands of records are more than a browser's local storage takes, and as one text they would hold
// the thread. So the slice is saved with its newest records only, and names the pieces that hold the
// older ones. Those are written and read between other work.

const PIECE_PREFIX = 'persist:reducer:history:';
const RECORDS_PER_PIECE = 100;

const namesPieces = record({ pieces: list(text) });

const oneByOne = inTurn();
const startSave = newestGuard();

/** What was put together from the storage needn't be written again. */
let completed: HistoryState | undefined;

/** Starts to save the older records, and hands the text of the slice itself to `saveSlice` at once. */
export function saveHistory(history: HistoryState, saveSlice: (text: string) => void): void {
  if (history === completed) return;
  const piece = (place: number) =>
    history.transactions.slice(place * RECORDS_PER_PIECE, (place + 1) * RECORDS_PER_PIECE);
  // New keys each time: no slice may lead to the records of another, which may be another member's.
  const batch = Math.random().toString(36).slice(2);
  const length = Math.ceil(history.transactions.length / RECORDS_PER_PIECE) - 1;
  const pieces = Array.from({ length }, (_, place) => `${PIECE_PREFIX}${batch}:${place}`);
  saveSlice(stringify({ ...history, transactions: piece(0), pieces }));

  const isLatest = startSave();
  const writing = oneByOne(async () => {
    await removePieces();
    for (const [place, key] of pieces.entries()) {
      await new Promise<void>(afterInteractions);
      if (!isLatest()) return;
      await largeStore.setItem(key, stringify(piece(place + 1)));
    }
  });
  // What a full storage doesn't take comes with the next refresh.
  writing.catch(() => {});
}

/** Adds the older records to a slice that has just been restored from `saved`. */
export async function completeHistory(store: Store, saved: unknown): Promise<void> {
  const newest: HistoryState = store.getState().history;
  if (!namesPieces(saved) || newest.transactions.length !== RECORDS_PER_PIECE) return;
  const older = await readPieces(saved.pieces);
  // A refresh or a sign-out has come first.
  if (store.getState().history !== newest) return;
  completed = { ...newest, transactions: [...newest.transactions, ...older] };
  store.dispatch(setHistory(completed));
}

/** Ends before the first piece that is missing or damaged, so that the list has no gap. */
async function readPieces(keys: string[]): Promise<Transaction[]> {
  const records: Transaction[] = [];
  for (const key of keys) {
    await new Promise<void>(afterInteractions);
    const piece = await largeStore
      .getItem(key)
      .then((saved) => parse(saved ?? ''))
      .catch(() => undefined);
    if (!historyFields.transactions(piece)) break;
    records.push(...piece);
  }
  return records;
}

export function removeOlderHistory(): Promise<void> {
  startSave();
  return oneByOne(removePieces).catch(() => {});
}

async function removePieces() {
  const keys = await largeStore.getAllKeys();
  await Promise.all(keys.filter((key) => key.startsWith(PIECE_PREFIX)).map(largeStore.removeItem));
}
