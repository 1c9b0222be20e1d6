import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { EmptySearchResults } from '@/locations/tiles/EmptySearchResults';
import { ChevronRightIcon } from '@/ui/icons/arrows';
import { Touchable } from '@/ui/Touchable';
import { fonts, useTheme } from '@/ui/theme';
import { Label } from '@/ui/typography';
import { useNearbySuggestedSearches } from './useNearbySuggestedSearches';

/** What the member could search for, before they have typed. */
export function SuggestedSearches({ onSelect }: { onSelect: (label: string) => void }) {
  const { separatorColor: borderColor, fontColor } = useTheme();
  const { suggestions } = useNearbySuggestedSearches(4);
  if (suggestions.length === 0)
    return (
      <EmptySearchResults
        title="What are you in the mood for?"
        description="Search for a restaurant, a cuisine or an address."
      />
    );

  return (
    <View style={[styles.list, { borderColor }]}>
      {suggestions.map(({ label }, index) => (
        <Touchable
          key={label}
          accessibilityRole="button"
          accessibilityLabel={label}
          onPress={() => onSelect(label)}
          style={[styles.row, index > 0 && styles.divided, { borderColor }]}
        >
          <Animated.View entering={FadeIn.duration(500)} style={styles.label}>
            <Label numberOfLines={1} style={styles.bold}>
              {label}
            </Label>
          </Animated.View>
          <ChevronRightIcon height={11} fill={fontColor} opacity={0.5} />
        </Touchable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { marginTop: 4, marginHorizontal: 1, borderWidth: 1, borderRadius: 12 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, height: 50, paddingHorizontal: 16 },
  divided: { borderTopWidth: 1 },
  label: { flex: 1 },
  bold: { fontFamily: fonts.bold, fontSize: 16, lineHeight: 20 },
});
