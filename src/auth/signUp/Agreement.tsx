import type { ReactNode } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { CheckBox } from '@/ui/fields/CheckBox';

type AgreementProps = {
  /** What a screen reader calls the box. */
  label: string;
  active: boolean;
  onChange: (agreed: boolean) => void;
  invalid?: boolean;
  /** The small print. Its links do their own part when they are pressed. */
  children: ReactNode;
};

/** A box to tick, and what it is about. A press on the text ticks it too. */
export const Agreement = ({ label, children, ...box }: AgreementProps) => (
  <Pressable
    accessible={false}
    tabIndex={-1}
    onPress={() => box.onChange(!box.active)}
    style={styles.agreement}
  >
    <CheckBox accessibilityLabel={label} {...box} />
    {children}
  </Pressable>
);

const styles = StyleSheet.create({
  agreement: { flexDirection: 'row', gap: 12, marginTop: 20 },
});
