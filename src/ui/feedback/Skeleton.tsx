import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, { css, useReducedMotion } from 'react-native-reanimated';
import { hexWithOpacity } from '@/core/colors';
import { useTheme } from '../theme';
import { useEndlessMotion } from '../useEndlessMotion';

/** A grey block by its measures, or with `children` a group that lays out several. */
export type Bone = ViewStyle & { key?: string; children?: Bone[] };

type SkeletonProps = {
  isLoading?: boolean;
  layout?: Bone[];
  containerStyle?: StyleProp<ViewStyle>;
  boneColor?: string;
  highlightColor?: string;
  animationType?: 'shimmer' | 'none';
  children?: ReactNode;
};

/** Stands in the shape of content that is still loading. */
export function Skeleton({ isLoading = true, containerStyle, children, ...bones }: SkeletonProps) {
  return <View style={containerStyle}>{isLoading ? <Bones {...bones} /> : children}</View>;
}

function Bones({ layout = [], ...look }: SkeletonProps) {
  const { type, tileAction, tileAccent, tileColor } = useTheme();
  const { boneColor = type === 'dark' ? tileAction : tileAccent } = look;
  const { highlightColor = tileColor, animationType } = look;
  const isStill = useReducedMotion() || animationType === 'none';

  return layout.map(({ key, children, ...measures }, index) =>
    children ? (
      <View key={key ?? index} style={measures}>
        <Bones {...look} layout={children} />
      </View>
    ) : (
      <View key={key ?? index} style={[styles.bone, { backgroundColor: boneColor }, measures]}>
        {!isStill && <Highlight color={highlightColor} edge={boneColor} />}
      </View>
    ),
  );
}

const Highlight = ({ color, edge }: { color: string; edge: string }) => (
  <Animated.View style={[StyleSheet.absoluteFill, motion.sweep, useEndlessMotion()]}>
    <LinearGradient
      colors={[hexWithOpacity(edge, 0), color, hexWithOpacity(edge, 0)]}
      start={{ x: 0, y: 0 }}
      end={{ x: 1, y: 0 }}
      style={StyleSheet.absoluteFill}
    />
  </Animated.View>
);

const motion = css.create({
  sweep: {
    animationName: {
      from: { transform: [{ translateX: '-100%' }] },
      to: { transform: [{ translateX: '100%' }] },
    },
    animationDuration: 1200,
    animationTimingFunction: 'ease-in-out',
  },
});

const styles = StyleSheet.create({ bone: { borderRadius: 4, overflow: 'hidden' } });
