import { createContext, type ReactNode, useContext, useMemo, useState } from 'react';
import { LoadingOverlay } from './LoadingOverlay';
import { useLoadingScreens } from './loadingScreens';

const OverlayContext = createContext({
  isVisible: false,
  setIsVisible(_isVisible: boolean) {},
});

/** Raises and lowers the cover over the app. */
export const useOverlay = () => useContext(OverlayContext);

type ProviderProps = { isVisible: boolean; children?: ReactNode };

export function LoadingOverlayProvider({ isVisible: isVisibleAtFirst, children }: ProviderProps) {
  const [isVisible, setIsVisible] = useState(isVisibleAtFirst);
  const { screen } = useLoadingScreens();
  // All that uses the overlay is drawn again when it is handed a new record.
  const overlay = useMemo(() => ({ isVisible, setIsVisible }), [isVisible]);
  return (
    <OverlayContext value={overlay}>
      {children}
      <LoadingOverlay isVisible={isVisible} screen={screen} />
    </OverlayContext>
  );
}
