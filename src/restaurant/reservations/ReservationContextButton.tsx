/*
 * Draws a booking choice as a small caption above a label. It has no press handler of its own, so
 * whatever renders it has to supply the touch area.
 */
import { StyleSheet, View } from 'react-native';
import { Target } from '@/store/target';
import { fonts } from '@/ui/theme';
import { ResponsiveSize } from '@/ui/theme/responsive';
import { Heading, SubText } from '@/ui/typography';

/**
 * `priority` picks both the caption's word and its colour. On the target that hides the caption it
 * changes nothing visible.
 */
type ReservationContextButtonProps = { priority: boolean; label: string };

/** One way to book, as the menu shows it. */
export const ReservationContextButton = ({ priority, label }: ReservationContextButtonProps) => (
  <View style={styles.column}>
    {Target.current !== 'tolvo' && (
      <SubText color={priority ? 'accentColor' : 'secondaryTextColor'} style={styles.caption}>
        {priority ? 'PRIORITY' : 'PUBLIC'} RESERVATIONS
      </SubText>
    )}
    <Heading center style={styles.label}>
      {label}
    </Heading>
  </View>
);

const styles = StyleSheet.create({
  column: { alignItems: 'center', gap: 6 },
  caption: { lineHeight: ResponsiveSize(14), letterSpacing: 0.6 },
  label: { fontFamily: fonts.medium },
});
