import type { ReactNode } from 'react';
import type { SharedValue } from 'react-native-reanimated';
import type { ModalControls } from './modals';

export type ModalSheetProps = ModalControls & {
  /** Heights in points, or in percent of the screen ("50%"). Without them the content decides. */
  snapPoints?: (number | string)[] | SharedValue<(number | string)[]>;
  handleComponent?: () => ReactNode;
  children?: ReactNode;
};

/** The frame of smaller modals: a sheet that can always be dragged away. */
export function ModalSheet({ children }: ModalSheetProps) {
  return children;
}
