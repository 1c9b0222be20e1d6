import { StyleSheet, View } from 'react-native';
import Svg, { Path, type SvgProps } from 'react-native-svg';
import { useTheme } from '@/ui/theme';

/** The ground of the membership's badges and table heads: dark in every theme. */
export function useBadgeColor() {
  const { type, tileAction, black } = useTheme();
  return type === 'dark' ? tileAction : black;
}

export const HexagonIconWrapper = ({ children, ...root }: SvgProps) => (
  <View>
    <Svg width={39.837} height={43.525} viewBox="0 0 39.837 43.525" {...root}>
      <Path
        d="M15.92 1.07a8 8 0 0 1 8 0l11.92 6.88a8 8 0 0 1 4 6.93v13.77a8 8 0 0 1-4 6.93l-11.92 6.88a8 8 0 0 1-8 0L4 35.58a8 8 0 0 1-4-6.93V14.88a8 8 0 0 1 4-6.93z"
        fill={useBadgeColor()}
      />
    </Svg>
    <View style={styles.icon}>{children}</View>
  </View>
);

const styles = StyleSheet.create({
  icon: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
