import { useMemo } from 'react';
import { View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { encode } from 'uqr';

type QrCodeProps = {
  value: string;
  size: number;
  /** The white around it, without which a camera finds no code. */
  margin: number;
  color?: string;
  accessibilityLabel: string;
};

export function QrCode({ value, size, margin, color = 'black', accessibilityLabel }: QrCodeProps) {
  const { side, path } = useMemo(() => draw(value), [value]);
  return (
    <View
      accessible
      role="img"
      aria-label={accessibilityLabel}
      style={{ padding: margin, backgroundColor: 'white' }}
    >
      <Svg width={size} height={size} viewBox={`0 0 ${side} ${side}`}>
        <Path d={path} fill={color} />
      </Svg>
    </View>
  );
}

/** One path for all squares: drawn singly they would show seams. */
function draw(value: string) {
  const { size, data } = encode(value, { ecc: 'M', border: 0 });
  const squares = data.flatMap((row, y) =>
    row.map((isDark, x) => (isDark ? `M${x} ${y}h1v1h-1z` : '')),
  );
  return { side: size, path: squares.join('') };
}
