import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { countLabel } from '@/domain/labels';
import {
  MenuHeaderButton,
  MenuHeaderButtons,
  MenuHeaderContent,
} from '@/ordering/order/header/menuHeaderRows';
import type { OrderStep, PaidTicket, Transaction } from '@/store/records/transaction';
import { RecieptIcon, TickIcon } from '@/ui/icons';
import { spacing, useTheme } from '@/ui/theme';
import { Bold, Heading, Label } from '@/ui/typography';

const Block = ({ title, children }: { title: string; children: ReactNode }) => (
  <MenuHeaderButtons style={styles.block}>
    <Heading accessibilityRole="header" style={styles.title}>
      {title}
    </Heading>
    {children}
  </MenuHeaderButtons>
);

/** What the restaurant or the courier will ask for. */
export function DetailsBlock({ transaction }: { transaction: Transaction }) {
  const { order, delivery, ticket } = transaction;
  const { firstName, lastName, phone } = order?.customer ?? {};
  const details = {
    Name: [firstName, lastName].filter(Boolean).join(' '),
    Phone: phone,
    'Ticket Number': ticket?.ticketCode,
  };
  return (
    <Block title={`${delivery ? 'Delivery' : 'Takeout'} Details`}>
      {Object.entries(details).map(([name, value]) => (
        <Label key={name} style={styles.detail}>
          <Bold>{name}:</Bold> {value}
        </Label>
      ))}
    </Block>
  );
}

export function StatusBlock({ steps }: { steps: OrderStep[] }) {
  const { green, tileColor, tileAction } = useTheme();
  return (
    <Block title="Status">
      {steps.map(({ label, finished }, index) => (
        <View key={label}>
          {index > 0 && <View style={[styles.connector, { backgroundColor: tileAction }]} />}
          <View
            accessible
            role="img"
            aria-label={`${label}, ${finished ? 'done' : 'to come'}`}
            style={styles.step}
          >
            <TickIcon
              width={DISC}
              fill={finished ? green : tileColor}
              outerRingFill={finished ? green : tileAction}
              showTick={finished}
            />
            <Label color={finished ? 'fontColor' : 'secondaryTextColor'} style={styles.stepLabel}>
              {label}
            </Label>
          </View>
        </View>
      ))}
    </Block>
  );
}

export function ReceiptRow({ ticket, onPress }: { ticket: PaidTicket; onPress: () => void }) {
  const count = (ticket.lineItems ?? []).reduce((total, line) => total + (line.quantity ?? 0), 0);
  return (
    <MenuHeaderButtons style={styles.last}>
      <MenuHeaderButton icon={RecieptIcon} onPress={onPress}>
        <MenuHeaderContent heading="View Receipt" detail={countLabel(count, 'Item')} />
      </MenuHeaderButton>
    </MenuHeaderButtons>
  );
}

const DISC = 26;

const styles = StyleSheet.create({
  block: { paddingHorizontal: spacing.screenPadding },
  last: { borderBottomWidth: 0 },
  title: { marginTop: 4, marginBottom: 12 },
  detail: { lineHeight: 26 },
  step: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  stepLabel: { flex: 1 },
  connector: { width: 2, height: 12, marginVertical: 3, marginLeft: DISC / 2 - 1, borderRadius: 1 },
});
