import { Keyboard } from 'react-native';
import { KeyboardAvoidButton } from '@/ui/buttons/KeyboardAvoidButton';
import { OrderSheetStickyFooter } from '../order/orderPortals';

type ContinueButtonProps = { isPageActive: boolean; visible: boolean; onPress: () => void };

export const ContinueButton = ({ isPageActive, visible, onPress }: ContinueButtonProps) => (
  <OrderSheetStickyFooter visible={isPageActive}>
    <KeyboardAvoidButton
      label="Continue"
      visible={visible}
      onPress={() => {
        Keyboard.dismiss();
        onPress();
      }}
    />
  </OrderSheetStickyFooter>
);
