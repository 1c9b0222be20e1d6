import { createContext, type ReactNode, type RefObject, useContext } from 'react';
import type { PagerControls } from '@/ui/pager/pagerTypes';
import type { NestedModifierRequest, OrderPages } from './orderPages';
import type { CurrentOrder } from './useOnlineOrdering';

type CurrentOrderValue = {
  order: CurrentOrder;
  openNestedModifierConfig: (request: NestedModifierRequest) => void;
};

export const CurrentOrderContext = createContext<CurrentOrderValue | undefined>(undefined);

type CurrentOrderProviderProps = {
  order: CurrentOrder;
  pagerRef: RefObject<PagerControls<OrderPages> | null>;
  children?: ReactNode;
};

/** Lets what stands deep inside a page reach the order. */
export function CurrentOrderProvider({ order, pagerRef, children }: CurrentOrderProviderProps) {
  const openNestedModifierConfig = (request: NestedModifierRequest) =>
    pagerRef.current?.goToPage('NestedModifierConfig', request);
  return (
    <CurrentOrderContext value={{ order, openNestedModifierConfig }}>
      {children}
    </CurrentOrderContext>
  );
}

export function useCurrentOrder(): CurrentOrderValue {
  const value = useContext(CurrentOrderContext);
  if (!value) throw new Error('useCurrentOrder must be used within a CurrentOrderProvider');
  return value;
}
