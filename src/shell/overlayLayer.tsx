import { createContext, type ReactNode, useContext } from 'react';
import { Portal, PortalHost, PortalProvider } from '@/ui/portal';

/** Whether the screen around is the one that shows in its layer. */
export const IsShownContext = createContext(true);

/** Lets what stands inside draw over all of it. */
export const OverlayLayer = ({ children }: { children?: ReactNode }) => (
  <PortalProvider>
    <IsShownContext value={true}>{children}</IsShownContext>
    <PortalHost name="Overlay" />
  </PortalProvider>
);

/** Draws over the nearest layer around it, as long as its own screen shows there. */
export const Overlay = ({ children }: { children?: ReactNode }) =>
  useContext(IsShownContext) && <Portal hostName="Overlay">{children}</Portal>;
