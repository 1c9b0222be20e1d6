import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { BaseText } from './typography';

type FittedLineProps = { fontSize: number; children?: string };

/** One line in the rest of a row, which shrinks to fit. A browser can't do that by itself. */
export function FittedLine({ fontSize, children }: FittedLineProps) {
  const [room, setRoom] = useState(0);
  const [needed, setNeeded] = useState(0);
  // Widths are reported in whole points: one more is on the safe side.
  const scale = room > 0 && needed >= room ? room / (needed + 1) : 1;
  return (
    <View onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout.width)} style={styles.room}>
      <BaseText numberOfLines={1} style={{ fontSize: fontSize * scale }}>
        {children}
      </BaseText>
      <View aria-hidden style={styles.unseen}>
        <View onLayout={({ nativeEvent }) => setNeeded(nativeEvent.layout.width)}>
          <BaseText style={{ fontSize }}>{children}</BaseText>
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  room: { flex: 1, overflow: 'hidden' },
  unseen: { position: 'absolute', width: 2000, flexDirection: 'row', opacity: 0 },
});
