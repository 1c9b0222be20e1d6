import { useId } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Defs, LinearGradient, Path, Stop } from 'react-native-svg';
import { starBadge } from '@/ui/icons/marks';
import { SCREEN_WIDTH, useTheme } from '@/ui/theme';

const EDGE = 'M1 47v-1.44a16 16 0 0 1 16-16h135.41L209.65 21l51.19 8.56H399a16 16 0 0 1 16 16V47';

const shields = [
  {
    outline:
      'M195.5 0h23a5 5 0 0 1 5 5v20.5c0 3-1.3 5-3.7 6.4l-10.3 6.3a5 5 0 0 1-5 0l-10.3-6.3c-2.4-1.4-3.7-3.4-3.7-6.4V5a5 5 0 0 1 5-5z',
    top: '#FFF6A5',
    bottom: '#E7B836',
  },
  {
    outline:
      'M196.8 3.8h20.4a2.5 2.5 0 0 1 2.5 2.5v19c0 1.7-.7 2.8-2 3.5l-9.3 5.7a2.8 2.8 0 0 1-2.8 0l-9.3-5.7c-1.3-.7-2-1.8-2-3.5v-19a2.5 2.5 0 0 1 2.5-2.5z',
    top: '#FBEE65',
    bottom: '#E0A500',
  },
];

const WIDTH = SCREEN_WIDTH + 6;
const HEIGHT = (WIDTH / 416) * 47;

/** The raised upper edge of a footer, with a gold badge on its peak. */
export function FooterTop() {
  const { tileColor } = useTheme();
  const id = useId();
  return (
    <View style={styles.top}>
      <Svg width={WIDTH} height={HEIGHT} viewBox="0 0 416 47" style={styles.drawing}>
        {/* The shadow: a view's own would be that of its box. */}
        <Path d={EDGE} fill="black" opacity={0.04} transform="translate(0 -4)" />
        <Path d={EDGE} fill={tileColor} stroke="#A7A7A7" strokeOpacity={0.155} strokeWidth={2} />
        <Defs>
          {shields.map(({ top, bottom }, index) => (
            <LinearGradient key={top} id={`${id}${index}`} x1="0" y1="0" x2="0" y2="1">
              <Stop offset="0" stopColor={top} />
              <Stop offset="1" stopColor={bottom} />
            </LinearGradient>
          ))}
        </Defs>
        {shields.map(({ outline }, index) => (
          <Path key={outline} d={outline} fill={`url(#${id}${index})`} transform="translate(1 0)" />
        ))}
        <Path d={starBadge} fill="white" transform="translate(199.5 9.8)" />
      </Svg>
    </View>
  );
}

const styles = StyleSheet.create({
  // It reaches a little into the footer, so that no seam shows between them.
  top: {
    position: 'absolute',
    left: 0,
    right: 0,
    top: 0.5 - HEIGHT,
    overflow: 'hidden',
    pointerEvents: 'none',
  },
  drawing: { marginLeft: -3 },
});
