import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useIsMounted } from '@/core/hooks/useIsMounted';
import { haptics } from '@/platform/display/haptics';
import { useAlert } from '@/ui/alert/useAlert';
import {
  KeyboardAvoidButton,
  MAX_KEYBOARD_AVOID_BUTTON_HEIGHT,
} from '@/ui/buttons/KeyboardAvoidButton';
import { DropdownSelector } from '@/ui/fields/DropdownSelector';
import { FormTextField } from '@/ui/fields/FormTextField';
import type { TextInputRecord } from '@/ui/fields/formInput';
import { Touchable } from '@/ui/Touchable';
import { spacing } from '@/ui/theme';
import { Label, SectionTitle } from '@/ui/typography';
import type { AddressPageProps } from './addressPages';
import { confirmDistanceFromLocation, verifyAddressIsAppropriate } from './distanceQuestions';
import { useAddresses } from './useAddresses';
import { deliveryMethods, useAddressForm } from './useAddressForm';

export function EditAddressPage({
  address,
  pickupLocation,
  onSelect,
  goBack,
  closeModal,
}: AddressPageProps<'EditAddress'>) {
  const { createAddress, updateAddress, deleteAddress } = useAddresses();
  const { withError } = useAlert();
  const { fields, method, setMethod, validateAddress, toInput } = useAddressForm(address);
  const [isSaving, setSaving] = useState(false);
  const isShown = useIsMounted();
  const scroll = useRef<ScrollView>(null);
  const savedId = address && 'id' in address ? address.id : undefined;

  async function saveAddress() {
    if (!validateAddress()) return;
    const input = toInput();
    if (address && !(await verifyAddressIsAppropriate(pickupLocation, address))) return;
    setSaving(true);
    try {
      const saved = await (savedId ? updateAddress(savedId, input) : createAddress(input));
      // A member who has left the page may have chosen another address by now.
      if (!isShown()) return;
      onSelect(saved);
      // The button stays busy while the sheet slides away: another press would save a second one.
      closeModal?.();
    } catch {
      if (!isShown()) return;
      setSaving(false);
      await confirmDistanceFromLocation(
        'We couldn’t locate this address',
        'Please ensure this address is correct before placing on order.',
        true,
      );
    }
  }

  function discard() {
    goBack();
    onSelect();
    if (savedId) deleteAddress(savedId).catch(withError);
  }

  const bound = ({ value, onChangeValue, validationError }: TextInputRecord) => ({
    value,
    onChangeValue,
    validationError,
    returnKeyType: 'done' as const,
    autoScrollRef: scroll,
  });

  return (
    <View style={styles.page}>
      <ScrollView
        ref={scroll}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.form}
      >
        <Section title="Location Details" />
        {address ? (
          <FixedStreet street={fields.street.value} />
        ) : (
          <FormTextField label="Street Address" {...bound(fields.street)} />
        )}
        <FormTextField
          testID="addressLine2Field"
          label="Apt, Unit, Suite, etc."
          {...bound(fields.addressLine2)}
        />
        {!address && (
          <View style={styles.town}>
            <FormTextField label="City" containerStyle={styles.city} {...bound(fields.city)} />
            <FormTextField label="State" containerStyle={styles.code} {...bound(fields.state)} />
            <FormTextField label="ZIP" containerStyle={styles.code} {...bound(fields.zip)} />
          </View>
        )}
        <FormTextField label="Nickname" {...bound(fields.nickname)} />
        <Section title="Delivery Instructions" />
        <DropdownSelector
          label="Delivery Method"
          options={deliveryMethods}
          value={method}
          onChange={setMethod}
        />
        <Section title="Additional Details (Optional)" />
        <FormTextField
          accessibilityLabel="Additional Details"
          placeholder="Example: Access code, Best Entrance, Floor..."
          {...bound(fields.details)}
        />
        <Touchable
          accessibilityRole="button"
          disabled={isSaving}
          onPress={discard}
          style={styles.delete}
        >
          <Label color="secondaryTextColor">Delete</Label>
        </Touchable>
      </ScrollView>
      <KeyboardAvoidButton
        visible
        label="Use this address"
        loading={isSaving}
        onPress={saveAddress}
      />
    </View>
  );
}

const Section = ({ title }: { title: string }) => (
  <SectionTitle accessibilityRole="header" style={styles.section}>
    {title}
  </SectionTitle>
);

/** A found or saved street belongs to its coordinates, so it can't be typed over. */
function FixedStreet({ street }: { street: string }) {
  const [hasTried, setTried] = useState(false);
  const message = 'This address cannot be changed, please go back and\n search for another.';
  return (
    <FormTextField
      label="Street Address"
      value={street}
      editable={false}
      multiline
      dimWhenDisabled={false}
      style={styles.fixedStreet}
      validationError={hasTried ? message : undefined}
      onPress={() => {
        setTried(true);
        haptics.trigger('effectHeavyClick');
      }}
    />
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  form: {
    gap: 12,
    paddingTop: 8,
    paddingHorizontal: spacing.screenPadding,
    paddingBottom: MAX_KEYBOARD_AVOID_BUTTON_HEIGHT + 24,
  },
  section: { marginTop: 16, marginBottom: 4 },
  fixedStreet: { height: 'auto', minHeight: 64 },
  town: { flexDirection: 'row', gap: 6 },
  city: { flexGrow: 2, flexBasis: 96 },
  code: { flexGrow: 1, flexBasis: 88 },
  delete: { alignSelf: 'center', padding: 16 },
});
