import { useState } from 'react';
import { useAnimatedReaction, useSharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

export type SheetMotion = ReturnType<typeof useSheetMotion>;

/** The values that the sheet writes in every frame, and what the screen has to know of them. */
export function useSheetMotion() {
  const index = useSharedValue(0);
  const position = useSharedValue(0);
  const [sheetIsOpen, setOpen] = useState(false);
  const [sheetHeight, setHeight] = useState(0);

  useAnimatedReaction(
    () => index.get() >= 0.01,
    (isOpen, wasOpen) => {
      if (isOpen !== wasOpen) scheduleOnRN(setOpen, isOpen);
    },
  );
  useAnimatedReaction(
    () => (index.get() === 1 ? position.get() : 0),
    (top, former) => {
      if (top > 0 && top !== former) scheduleOnRN(setHeight, top);
    },
  );
  return { index, position, sheetIsOpen, sheetHeight };
}
