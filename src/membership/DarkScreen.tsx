import type { ReactNode } from 'react';
import { StatusBar } from '@/ui/StatusBar';
import { ThemeProvider } from '@/ui/theme/themeProvider';
import { useIsInView } from '@/ui/useIsInView';

/** The membership's screens are dark, whichever look the member has chosen. */
export const DarkScreen = ({ children }: { children: ReactNode }) => (
  <ThemeProvider theme="dark">
    {useIsInView() && <StatusBar barStyle="light-content" />}
    {children}
  </ThemeProvider>
);
