import { Keyboard, StyleSheet, View } from 'react-native';
import { useTracking } from '@/core/events/tracking';
import type { Employee } from '@/payment/bill/locationConfig';
import type { CheckoutTransaction } from '@/payment/transaction/useTransaction';
import { DROPDOWN_SEPERATOR, DropdownSelector } from '@/ui/fields/DropdownSelector';
import { spacing } from '@/ui/theme';
import { Heading } from '@/ui/typography';

type ServerOption = { label: string; value?: Employee };

const nobody: ServerOption = { label: 'Select your server' };

/** A typed bill doesn't tell who served the table. */
export function ServerPicker({ transaction }: { transaction: CheckoutTransaction }) {
  const { employees, employeePin, tipAmount, setEmployee } = transaction;
  const { location = [], group = [] } = employees ?? {};
  const { log } = useTracking();
  const chosen = [...location, ...group].find(({ value }) => value.pin === employeePin);
  const afterRule = (staff: ServerOption[]) => (staff.length ? [DROPDOWN_SEPERATOR, ...staff] : []);
  return (
    <View style={styles.picker}>
      <Heading>{`Who should receive this ${tipAmount ? 'tip' : 'service charge'}?`}</Heading>
      <DropdownSelector<ServerOption>
        label="Server's Name"
        accessibilityHint="Select to open list of servers"
        options={[nobody, ...afterRule(location), ...afterRule(group)]}
        value={chosen ?? nobody}
        onFocus={() => Keyboard.dismiss()}
        onChange={({ value }) => {
          log('choose_server_name');
          setEmployee(value);
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({ picker: { gap: spacing.small, marginTop: 8 } });
