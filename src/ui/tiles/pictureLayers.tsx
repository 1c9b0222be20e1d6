import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View, type ViewProps } from 'react-native';

/** Lies over a tile's picture, with its content in the middle. */
export const Overlay = ({ style, ...view }: ViewProps) => (
  <View {...view} style={[styles.overlay, style]} />
);

/** Darkens a picture, so that a logo stands out from it. */
export const DarkGradient = ({ opacity = 0.75 }) => (
  <LinearGradient
    colors={['rgba(0,0,0,0.8)', 'rgba(0,0,0,0.85)']}
    style={[StyleSheet.absoluteFill, { opacity }]}
  />
);

const styles = StyleSheet.create({
  overlay: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
