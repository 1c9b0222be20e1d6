import { useState } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { BaseText } from './typography';

type FittedLineProps = {
  /** The size where there is room. */
  fontSize: number;
  style?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  children?: string;
};

/** Letters don't shrink quite in step with their size. */
const LEEWAY = 1.04;

/** One line that shrinks to fit its container. A browser can't do that by itself. */
export function FittedLine({ fontSize, style, containerStyle, children: text }: FittedLineProps) {
  const [room, setRoom] = useState(Number.POSITIVE_INFINITY);
  const [measured, setMeasured] = useState<{ text?: string; width: number }>({ width: 0 });
  const scale = measured.width ? Math.min(1, room / (measured.width * LEEWAY)) : 1;
  return (
    <View
      onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout.width || room)}
      style={containerStyle}
    >
      <BaseText numberOfLines={1} style={[style, { fontSize: fontSize * scale }]}>
        {text}
      </BaseText>
      {measured.text !== text && (
        <View aria-hidden style={styles.unseen}>
          <View
            key={text}
            onLayout={({ nativeEvent }) => setMeasured({ text, width: nativeEvent.layout.width })}
          >
            <BaseText style={[style, { fontSize }]}>{text}</BaseText>
          </View>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  unseen: { position: 'absolute', right: 0, width: 2000, flexDirection: 'row', opacity: 0 },
});
