import { StyleSheet } from 'react-native';
import { hexWithOpacity } from '@/core/colors';
import { Button, type ButtonProps } from '@/ui/buttons/Button';
import { fonts, useTheme } from '@/ui/theme';

/** An action at the foot of a tile on the map. Those of one tile share its width. */
export function ExploreTileButton({ style, textStyle, iconStyle, ...button }: ButtonProps) {
  const { fontColor, tileColor } = useTheme();
  return (
    <Button
      rounded
      color={tileColor}
      {...button}
      style={[styles.button, { borderColor: hexWithOpacity(fontColor, 0.1) }, style]}
      textStyle={[styles.label, { color: fontColor }, textStyle]}
      iconStyle={[styles.icon, iconStyle]}
    />
  );
}

const styles = StyleSheet.create({
  button: { flex: 1, minWidth: 0, height: 40, minHeight: 40, padding: 0, borderWidth: 1.5 },
  label: { marginTop: 0, fontFamily: fonts.medium, fontSize: 14, lineHeight: 18 },
  icon: { alignItems: 'center', justifyContent: 'center', marginRight: 6 },
});
