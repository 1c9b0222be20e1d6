import type { ReactNode } from 'react';

/** Follows the phone's keyboard. A browser makes room for it by itself. */
export const KeyboardProvider = ({ children }: { children?: ReactNode }) => <>{children}</>;
