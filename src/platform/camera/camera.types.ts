import type { ComponentType } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export type CodeScannerProps = {
  /** Gets the text of a QR or EAN-13 code, again and again while the code is in view. */
  onCode: (text: string) => void;
  style?: StyleProp<ViewStyle>;
};

/** A question that the system can't answer counts as refused. */
export type Camera = {
  isAllowed(): Promise<boolean>;
  /** Asks the member, if the system still does. */
  requestPermission(): Promise<boolean>;
  /** The app's page in the system settings. */
  openSettings(): Promise<void>;
  /** The picture of the back camera. It stays empty on a device without one. */
  CodeScanner: ComponentType<CodeScannerProps>;
};
