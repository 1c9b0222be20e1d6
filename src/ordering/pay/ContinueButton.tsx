import { Keyboard } from 'react-native';
import { KeyboardAvoidButton } from '@/ui/buttons/KeyboardAvoidButton';
import { useIsPastDoubleTap } from '@/ui/pager/useIsPastDoubleTap';
import { OrderSheetStickyFooter } from '../order/orderPortals';

type ContinueButtonProps = { isPageActive: boolean; visible: boolean; onPress: () => void };

/** Every page has it in the same place, so it waits: else a double tap would skip a page unseen. */
export function ContinueButton({ isPageActive, visible, onPress }: ContinueButtonProps) {
  const isPastDoubleTap = useIsPastDoubleTap(isPageActive);
  return (
    <OrderSheetStickyFooter visible={isPageActive}>
      <KeyboardAvoidButton
        label="Continue"
        visible={visible && isPastDoubleTap}
        onPress={() => {
          Keyboard.dismiss();
          onPress();
        }}
      />
    </OrderSheetStickyFooter>
  );
}
