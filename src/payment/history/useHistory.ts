import { answersInOrder } from '@/core/async';
import { now } from '@/core/clock';
import { useLoading } from '@/core/hooks/useLoading';
import { sessionGuard } from '@/core/session';
import { useSelector } from '@/domain/selectors';
import { type HistoryState, resetHistory, setHistory } from '@/store/historySlice';
import { store } from '@/store/store';
import { getUserHistory } from './historyRecords';

const historyAnswers = answersInOrder();

const heldRecords = () => store.getState().history.transactions;

/** The list stays as it is until the new one is there, and when that fails. */
export async function updateHistoryInBackground(): Promise<HistoryState> {
  const isSameSession = sessionGuard();
  const isNewest = historyAnswers.ask();
  const keep = (history: HistoryState) => {
    if (isSameSession() && isNewest()) store.dispatch(setHistory(history));
  };
  const history = await getUserHistory((newest) => {
    if (heldRecords().length === 0) keep(newest);
  });
  keep(history);
  return history;
}

/** Starts from an empty list. After a failure the former one is back, and there is no result. */
async function reloadHistory(): Promise<HistoryState | undefined> {
  const isSameSession = sessionGuard();
  const transactions = heldRecords();
  store.dispatch(resetHistory());
  try {
    return await updateHistoryInBackground();
  } catch {
    // A run beside this one may have filled the list, or emptied it before this one took its copy.
    if (isSameSession() && heldRecords().length === 0 && transactions.length > 0)
      store.dispatch(setHistory({ transactions, lastUpdatedAt: now() }));
    return undefined;
  }
}

/** The member's past records, in the server's order. */
export function useHistory() {
  const history = useSelector(({ history }) => history.transactions);
  const [loading, whileLoading] = useLoading();
  return {
    history,
    /** While this caller's `updateHistory` runs. */
    loading,
    updateHistory: () => whileLoading(reloadHistory),
    updateHistoryInBackground,
  };
}
