import type { ReactNode } from 'react';
import { KeyboardProvider as Provider } from 'react-native-keyboard-controller';

export const KeyboardProvider = ({ children }: { children?: ReactNode }) => (
  <Provider statusBarTranslucent navigationBarTranslucent>
    {children}
  </Provider>
);
