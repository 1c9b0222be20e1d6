import { StyleSheet } from 'react-native';
import type { Brand } from '@/domain/entities';
import { BrandButton } from '@/locations/tiles/BrandButton';
import { spacing, useTheme } from '@/ui/theme';

/** Tells at the top of a page whose bill it is about. */
export function BrandHeading(row: { brand?: Brand; description?: string }) {
  const { separatorColor } = useTheme();
  return <BrandButton {...row} disabled style={[styles.row, { borderColor: separatorColor }]} />;
}

const styles = StyleSheet.create({
  row: { padding: spacing.screenPadding, borderBottomWidth: 1 },
});
