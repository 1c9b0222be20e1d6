import { StyleSheet } from 'react-native';
import { colors } from '@/core/colors';
import { useTabBarHeight } from '@/shell/tabBar';
import { Touchable } from '@/ui/Touchable';
import { Heading, SubText } from '@/ui/typography';

/** Floats above the tab bar. */
export function AddFundsButton({ onPress }: { onPress: () => void }) {
  const bottom = useTabBarHeight() + 10;
  return (
    <Touchable accessibilityRole="button" onPress={onPress} style={[styles.pill, { bottom }]}>
      <Heading color="white">ADD FUNDS</Heading>
      <SubText color="white">GET A BONUS</SubText>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  pill: {
    position: 'absolute',
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 3,
    height: 56,
    paddingHorizontal: 40,
    borderRadius: 28,
    backgroundColor: colors.green,
    boxShadow: '0 4px 12px rgba(0, 0, 0, 0.25)',
  },
});
