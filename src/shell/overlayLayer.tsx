import type { ReactNode } from 'react';
import { Portal, PortalHost, PortalProvider } from '@/ui/portal';

/** Lets what stands inside draw over all of it. */
export const OverlayLayer = ({ children }: { children?: ReactNode }) => (
  <PortalProvider>
    {children}
    <PortalHost name="Overlay" />
  </PortalProvider>
);

/** Draws over the nearest layer around it. */
export const Overlay = ({ children }: { children?: ReactNode }) => (
  <Portal hostName="Overlay">{children}</Portal>
);
