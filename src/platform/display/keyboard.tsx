import type { ReactNode } from 'react';

/** Follows the phone's keyboard. A browser makes room for it by itself. */
export const KeyboardProvider = ({ children }: { children?: ReactNode }) => <>{children}</>;

const height = { get: () => 0 };
export const useKeyboardHeight = () => height;
