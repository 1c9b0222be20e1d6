import { StyleSheet, View } from 'react-native';
import { useTheme } from '@/ui/theme';
import { SubText } from '@/ui/typography';
import { useReferrals } from './useReferrals';

/** Marks the way to the referrals until the member has found them. */
export function ReferralsBadge() {
  const { tileAccent, accentColor } = useTheme();
  const { discovered } = useReferrals();
  if (discovered) return null;
  return (
    <View style={[styles.pill, { backgroundColor: tileAccent }]}>
      <View style={[styles.dot, { backgroundColor: accentColor }]} />
      <SubText>New</SubText>
    </View>
  );
}

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    marginLeft: 12,
    paddingVertical: 6,
    paddingHorizontal: 10,
    borderRadius: 20,
  },
  dot: { width: 8, height: 8, borderRadius: 4 },
});
