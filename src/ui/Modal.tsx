import type { ReactNode } from 'react';
import type { StyleProp, TextStyle, ViewProps, ViewStyle } from 'react-native';
import type { ModalControls } from './modals';

export type ModalFrameProps = Partial<ModalControls> & {
  children?: ReactNode;
  testID?: string;
  style?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  contentStyle?: StyleProp<ViewStyle>;
  /** An extra gap above the sheet. */
  modalTopOffset?: number;
  /** Neither a drag nor a press beside the sheet closes it. */
  disableDismissGestures?: boolean;
  /** As tall as the whole screen. */
  fullScreen?: boolean;
  /** As tall as its content. */
  adjustToContentHeight?: boolean;
  /** The title while the content waits for data. */
  loadingHeaderLabel?: string;
  panGestureEnabled?: boolean;
  closeOnOverlayTap?: boolean;
  /** Called when the sheet starts to open. */
  onOpen?: () => void;
  onOverlayPress?: () => void;
};

/** The frame of most modals: a sheet, nearly as tall as the screen. */
export function Modal({ children }: ModalFrameProps) {
  return children;
}

export type ModalHeaderProps = ViewProps & {
  title?: string;
  hideCloseButton?: boolean;
  showBackButton?: boolean;
  fullScreen?: boolean;
  centerTitle?: boolean;
  onBack?: () => void;
  closeModal?: () => void;
  /** In place of a hidden close button. */
  rightContent?: ReactNode;
  titleTextStyle?: StyleProp<TextStyle>;
  /** Stands at the top of the modal, wherever it is drawn in it. */
  portalize?: boolean;
};

export function ModalHeader({ title }: ModalHeaderProps) {
  return title;
}
