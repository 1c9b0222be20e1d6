import { useCallback, useState } from 'react';

/** Whether a call is under way, and the function that a call is made through. */
export function useLoading() {
  const [running, setRunning] = useState(0);
  const whileLoading = useCallback(async <Result>(call: () => Promise<Result>) => {
    setRunning((count) => count + 1);
    try {
      return await call();
    } finally {
      setRunning((count) => count - 1);
    }
  }, []);
  return [running > 0, whileLoading] as const;
}
