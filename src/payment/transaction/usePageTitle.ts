import { useEffect } from 'react';
import type { PaySharedProps } from './payPages';

type TitledPage = Pick<PaySharedProps, 'setPageTitle'> & { isActive: boolean };

/**
 * Titles a page and those that follow it. The title goes with its page: who has gone back may be
 * choosing another restaurant, or another bill.
 */
export function usePageTitle({ isActive, setPageTitle }: TitledPage, title?: string) {
  useEffect(() => {
    if (isActive && title) setPageTitle(title);
  }, [isActive, title, setPageTitle]);
  useEffect(() => () => setPageTitle(null), [setPageTitle]);
}
