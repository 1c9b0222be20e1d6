import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Circle, type CircleProps, Path, Rect } from 'react-native-svg';

// Drawn, since not every device has flags among its letters.

const Flag = ({ children }: { children: ReactNode }) => (
  <View aria-hidden style={styles.flag}>
    <Svg width={24} height={16} viewBox="0 0 24 16">
      {children}
    </Svg>
  </View>
);

export const UnitedStatesFlag = () => (
  <Flag>
    <Rect width={24} height={16} fill="#FFFFFF" />
    <Path d="M0 .6H24M0 3H24M0 5.5H24M0 8H24M0 10.5H24M0 13H24M0 15.4H24" {...stripes} />
    <Rect width={11} height={8.6} fill="#2B3A72" />
    <Stars places={fifty} r={0.55} />
  </Flag>
);

export const NewZealandFlag = () => (
  <Flag>
    <BlueEnsign />
    <Stars places={southernCross} r={1.1} fill="#D62A3C" stroke="#FFFFFF" strokeWidth={0.5} />
  </Flag>
);

export const AustraliaFlag = () => (
  <Flag>
    <BlueEnsign />
    <Stars places={southernCross} r={1} />
    <Stars places={[[6, 12]]} r={1.7} />
    <Stars places={[[19.4, 9]]} r={0.6} />
  </Flag>
);

const BlueEnsign = () => (
  <>
    <Rect width={24} height={16} fill="#1F2F6B" />
    <Path d="M0 0 12 8M12 0 0 8" stroke="#FFFFFF" strokeWidth={1.7} />
    <Path d="M0 0 12 8M12 0 0 8" stroke="#C8283A" strokeWidth={0.6} />
    <Path d="M6 0V8M0 4H12" stroke="#FFFFFF" strokeWidth={2.6} />
    <Path d="M6 0V8M0 4H12" stroke="#C8283A" strokeWidth={1.4} />
  </>
);

type Place = [x: number, y: number];

const Stars = ({ places, ...star }: CircleProps & { places: Place[] }) =>
  places.map(([x, y]) => <Circle key={`${x} ${y}`} cx={x} cy={y} fill="#FFFFFF" {...star} />);

const southernCross: Place[] = [
  [18, 3],
  [15.2, 6.8],
  [20.8, 6.2],
  [18, 12.6],
];

// As many as can be told apart.
const fifty = [1.6, 4.2, 6.8, 9.4].flatMap((x) => [1.6, 4.3, 7].map((y): Place => [x, y]));

const stripes = { stroke: '#BF2A3A', strokeWidth: 1.25 };

const styles = StyleSheet.create({
  flag: { width: 24, height: 16, borderRadius: 3, overflow: 'hidden' },
});
