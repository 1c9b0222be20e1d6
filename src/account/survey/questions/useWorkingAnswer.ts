import { type SetStateAction, useState } from 'react';
import { useWhenActive } from '@/ui/pager/useWhenActive';

/** A page's own answer, until the member moves on. It is loaded anew whenever the page comes to the top. */
export function useWorkingAnswer<Answer>(isActive: boolean, load: () => Answer) {
  const [answer, setAnswer] = useState(load);
  const [isChanged, setChanged] = useState(false);
  useWhenActive(isActive, () => setAnswer(load()));

  function change(next: SetStateAction<Answer>) {
    setAnswer(next);
    setChanged(true);
  }
  return { answer, change, isChanged };
}
