/*
 * Opens the help dialogs of the payment flow from buttons and counts how often their callbacks
 * run. The count is shown under the buttons, so a dialog that closes without calling back can be
 * noticed. Order ahead passes no callback and leaves the count alone.
 */
import { useState } from 'react';
import type { PosHelpConfig } from '@/store/records/catalog';
import { Button } from '@/ui/buttons/Button';
import { useModal } from '@/ui/modals/useModal';
import { Caption, Section } from '../frame';

/**
 * Three help records that differ in the place they name, with the index as id and provider id: the
 * second has id 1 and speaks of the middle.
 */
const registers: PosHelpConfig[] = ['top', 'middle', 'bottom'].map((place, index) => ({
  id: index,
  text: `Look for *CHECK* at the ${place} of your bill.`,
  image: '',
  imageText: `The number stands at the ${place}`,
  headerText: 'Where is my check number?',
  buttonAction: 'My bill looks different',
  terminalType: 'counter',
  posProviderId: index,
}));

export function PaymentHelp() {
  const { forceOpenModal } = useModal();
  const [calls, setCalls] = useState(0);
  // The updater form adds to the latest count, even when a dialog calls a function from an earlier
  // render. In the list of buttons below, the index of a label is also the number of records
  // passed: "No register" gives an empty list, "Three registers" gives all three.
  const count = () => setCalls((before) => before + 1);
  return (
    <Section title="Help at the bill">
      <Button
        label="A typed amount"
        onPress={() => forceOpenModal('LegacyPaymentAlert', { onDismiss: count })}
      />
      {['No register', 'One register', 'Two registers', 'Three registers'].map((label, length) => (
        <Button
          key={label}
          label={label}
          onPress={() =>
            forceOpenModal('CheckoutHelp', {
              checkoutHelpConfigs: registers.slice(0, length),
              onModalClose: count,
            })
          }
        />
      ))}
      <Button label="Order ahead" onPress={() => forceOpenModal('FCLInfo')} />
      <Caption text={`The page went on: ${calls}`} />
    </Section>
  );
}
