import { StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Svg, { Path } from 'react-native-svg';
import { scheduleOnRN } from 'react-native-worklets';
import { movedByArrows } from '@/ui/keyPresses';
import { fonts, SCREEN_WIDTH, useTheme } from '@/ui/theme';
import { BaseText } from '@/ui/typography';
import { type Scale, shareOf, valueAbove, withinScale } from './dialValue';

const RADIUS = 0.3 * SCREEN_WIDTH;
const ORBIT = RADIUS + 20;
const CENTER = RADIUS + 40;
const WIDTH = 2 * CENTER;
const HEIGHT = RADIUS + 60;
const ARC_LENGTH = Math.PI * RADIUS;

const arc = {
  d: `M${CENTER - RADIUS} ${CENTER}A${RADIUS} ${RADIUS} 0 0 1 ${CENTER + RADIUS} ${CENTER}`,
  fill: 'none',
  strokeWidth: 40,
  strokeLinecap: 'round',
} as const;

/** Negative, since the upward key raises the value. */
const DOWNWARD_STEP = -5;

type DialProps = { label: string; value: number; scale: Scale; onChange: (value: number) => void };

/** Minutes on a half circle. */
export function Dial({ label, value, scale, onChange }: DialProps) {
  const { type, accentColor } = useTheme();
  const isLight = type === 'light';
  const share = shareOf(value, scale);
  const text = `${value} mins`;

  const turnBy = (minutes: number) => onChange(withinScale(value + minutes, scale));
  const turnTo = (x: number) => onChange(valueAbove((x - CENTER) / RADIUS, scale));
  const touch = Gesture.Race(
    Gesture.Pan().onUpdate(({ x }) => scheduleOnRN(turnTo, x)),
    Gesture.Tap().onStart(({ x }) => scheduleOnRN(turnTo, x)),
  );

  return (
    <View style={styles.dial}>
      <GestureDetector gesture={touch}>
        <View
          accessible
          tabIndex={0}
          role="slider"
          aria-label={label}
          aria-valuemin={scale[0]}
          aria-valuemax={scale[1]}
          aria-valuenow={value}
          aria-valuetext={text}
          accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
          onAccessibilityAction={({ nativeEvent }) =>
            turnBy(nativeEvent.actionName === 'increment' ? 1 : -1)
          }
          {...movedByArrows(DOWNWARD_STEP, turnBy)}
        >
          <Svg width={WIDTH} height={HEIGHT}>
            <Path {...arc} stroke={isLight ? '#EDEDEF' : '#2E2734'} />
            <Path
              {...arc}
              stroke={accentColor}
              strokeDasharray={[share * ARC_LENGTH, ARC_LENGTH]}
            />
            <Pointer share={share} color={isLight ? 'black' : 'white'} />
          </Svg>
          <BaseText center style={styles.value}>
            {text}
          </BaseText>
        </View>
      </GestureDetector>
      <View style={styles.ends}>
        <BaseText style={styles.end}>Close</BaseText>
        <BaseText style={styles.end}>Far</BaseText>
      </View>
    </View>
  );
}

/** Rides on the arc's outer edge, and points to the centre. */
function Pointer({ share, color }: { share: number; color: string }) {
  const x = CENTER - Math.cos(share * Math.PI) * ORBIT;
  const y = CENTER - Math.sin(share * Math.PI) * ORBIT;
  return (
    <Path
      d="M9 0L-6 9V-9Z"
      transform={`translate(${x.toFixed(2)} ${y.toFixed(2)}) rotate(${(share * 180).toFixed(2)})`}
      fill={color}
      stroke={color}
      strokeWidth={5}
      strokeLinejoin="round"
    />
  );
}

const styles = StyleSheet.create({
  dial: { alignSelf: 'center', width: WIDTH, marginTop: 20 },
  value: {
    position: 'absolute',
    bottom: 0,
    left: 0,
    right: 0,
    fontFamily: fonts.bold,
    // On a narrow phone it must still fit between the arc's ends.
    fontSize: Math.min(40, RADIUS * 0.35),
  },
  ends: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingTop: 10,
    paddingHorizontal: 20,
  },
  end: { fontSize: 16 },
});
