import { StyleSheet } from 'react-native';
import { Button, type ButtonProps } from '@/ui/buttons/Button';

/** Leads to the next step, from the end of the form. */
export const ContinueButton = ({ style, ...button }: ButtonProps) => (
  <Button rounded label="Continue" {...button} style={[styles.button, style]} />
);

const styles = StyleSheet.create({
  button: { alignSelf: 'flex-end', minWidth: 140, marginTop: 24 },
});
