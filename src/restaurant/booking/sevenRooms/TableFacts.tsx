import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Reservation } from '@/restaurant/reservations/useReservation';
import { CalendarIcon, UserGroupIcon } from '@/ui/icons';
import { spacing, useTheme } from '@/ui/theme';
import { Heading, Label } from '@/ui/typography';
import { partyLine, slotLine } from '../slotTexts';

/** When, and for how many, between two rules. */
export function TableFacts({ reservation, title }: { reservation: Reservation; title?: string }) {
  const { separatorColor, fontColor } = useTheme();
  const { slot, guests } = reservation;
  return (
    <View style={[styles.band, { borderColor: separatorColor }]}>
      {title && <Heading>{title}</Heading>}
      {slot && (
        <Fact
          icon={<CalendarIcon width={15} height={20} fill={fontColor} />}
          text={slotLine(slot, reservation)}
        />
      )}
      <Fact
        icon={<UserGroupIcon width={17} height={15} fill={fontColor} />}
        text={partyLine(guests)}
      />
    </View>
  );
}

const Fact = ({ icon, text }: { icon: ReactNode; text: string }) => (
  <View style={styles.fact}>
    <View style={styles.icon}>{icon}</View>
    <Label style={styles.text}>{text}</Label>
  </View>
);

const styles = StyleSheet.create({
  band: { gap: spacing.medium, paddingVertical: 20, borderTopWidth: 1, borderBottomWidth: 1 },
  fact: { flexDirection: 'row', alignItems: 'center', gap: spacing.small },
  icon: { alignItems: 'center', width: 20 },
  text: { flex: 1, lineHeight: 21 },
});
