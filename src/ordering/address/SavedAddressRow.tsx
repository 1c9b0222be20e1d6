import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import ReanimatedSwipeable from 'react-native-gesture-handler/ReanimatedSwipeable';
import type { Address } from '@/store/records/user';
import { useAlert } from '@/ui/alert/useAlert';
import { Button } from '@/ui/buttons/Button';
import { Concealable } from '@/ui/Concealable';
import { PencilIcon } from '@/ui/icons';
import { SWIPE_START } from '@/ui/pager/swipeStart';
import { fonts, useTheme } from '@/ui/theme';
import { AddressListItem } from './AddressListItem';
import { useAddresses } from './useAddresses';

type SavedAddressRowProps = { address: Address; isDefault: boolean; onPress: () => void };

/** A swipe to the left uncovers "Delete". */
export function SavedAddressRow({ address, isDefault, onPress }: SavedAddressRowProps) {
  const { tileColor } = useTheme();
  const [isOpen, setOpen] = useState(false);
  const isSwiped = useRef(false);
  const swiped = () => {
    isSwiped.current = true;
  };
  const { id, tag, label, addressLine1, addressLine2, city, postalCode } = address;
  const details = [addressLine2, city, postalCode].filter((part) => part?.trim()).join(', ');

  return (
    <ReanimatedSwipeable
      overshootRight={false}
      // Until it is open, a swipe to the right is the pager's way back.
      dragOffsetFromLeftEdge={isOpen ? SWIPE_START : undefined}
      dragOffsetFromRightEdge={SWIPE_START}
      renderRightActions={() => (
        <Concealable hidden={!isOpen}>
          <AddressRightSwipeAction addressId={id} />
        </Concealable>
      )}
      onSwipeableOpenStartDrag={swiped}
      onSwipeableCloseStartDrag={swiped}
      onSwipeableWillOpen={() => setOpen(true)}
      onSwipeableWillClose={() => setOpen(false)}
    >
      <View style={{ backgroundColor: tileColor }}>
        <AddressListItem
          testID="addressListItem"
          title={tag || addressLine1}
          subtitle={tag ? label : details}
          isDefault={isDefault}
          icon={PencilIcon}
          onPressIn={() => {
            isSwiped.current = false;
          }}
          // In a browser a swipe ends in a press.
          onPress={() => !isSwiped.current && onPress()}
        />
      </View>
    </ReanimatedSwipeable>
  );
}

function AddressRightSwipeAction({ addressId }: { addressId: number }) {
  const { deleteAddress } = useAddresses();
  const { withError } = useAlert();
  return (
    <Button
      label="Delete"
      color="red"
      loadingAnimationType="Pulse"
      style={styles.action}
      textStyle={styles.actionLabel}
      onPress={() => deleteAddress(addressId).catch(withError)}
    />
  );
}

const styles = StyleSheet.create({
  action: { flex: 1, borderRadius: 0 },
  actionLabel: { color: 'white', fontSize: 16, fontFamily: fonts.medium },
});
