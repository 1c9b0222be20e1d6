/*
 * Shows colour values as swatches in two sections, one read from the current theme and one from an
 * imported palette. Colors picks the names and values, and Swatch paints a value beside its name
 * and its text.
 */
import { StyleSheet, View } from 'react-native';
import { colors } from '@/core/colors';
import { type Theme, useTheme } from '@/ui/theme';
import { InfoText, SubText } from '@/ui/typography';
import { Section } from '../frame';

export function Colors() {
  const theme = useTheme();
  // Only the ending of a key counts, in either case: fontColor passes, colorful would not. The
  // string check drops matching keys whose value could not be painted as one colour.
  const roles = Object.keys(theme).filter(
    (name) =>
      /color$|accent$|action$/i.test(name) && typeof theme[name as keyof Theme] === 'string',
  );
  return (
    <>
      <Section title="Roles">
        {roles.map((name) => (
          <Swatch key={name} name={name} color={String(theme[name as keyof Theme])} />
        ))}
      </Section>
      <Section title="Palette">
        {Object.entries(colors).map(([name, color]) => (
          <Swatch key={name} name={name} color={color} />
        ))}
      </Section>
    </>
  );
}

const Swatch = ({ name, color }: { name: string; color: string }) => (
  <View style={styles.row}>
    <View style={[styles.swatch, { backgroundColor: color }]} />
    <View style={styles.text}>
      <InfoText>{name}</InfoText>
      <SubText>{color}</SubText>
    </View>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  swatch: { width: 64, height: 36, borderWidth: 1, borderColor: '#8888', borderRadius: 8 },
  text: { flex: 1, gap: 4 },
});
