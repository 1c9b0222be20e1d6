// Through these a page, which stands inside the sheet, draws behind the sheet and over it.
import type { ReactNode } from 'react';
import { Portal, PortalHost } from '@/ui/portal';

const BACKGROUND = 'OnlineOrderContent';
const FOOTER = 'OnlineOrderFooter';

/** Belongs above the map, and below the back button, the title bar and the sheet. */
export const OrderBackgroundHost = () => <PortalHost name={BACKGROUND} />;

/** Belongs above everything else on the screen. */
export const OrderFooterHost = () => <PortalHost name={FOOTER} />;

export const OrderBackgroundPortal = ({ children }: { children?: ReactNode }) => (
  <Portal hostName={BACKGROUND}>{children}</Portal>
);

type FooterProps = { visible: boolean; children?: ReactNode };

export const OrderSheetStickyFooter = ({ visible, children }: FooterProps) =>
  visible ? <Portal hostName={FOOTER}>{children}</Portal> : null;
