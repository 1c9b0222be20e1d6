import { StyleSheet, View } from 'react-native';
import { Spinner } from '@/ui/feedback/Spinner';
import { useTheme } from '@/ui/theme';
import { Label } from '@/ui/typography';

type EmptySearchProps = { query: string; loading: boolean };

/** In place of the rows. A text that no name has is looked up as a place, which takes a moment. */
export function EmptySearch({ query, loading }: EmptySearchProps) {
  const { fontColor } = useTheme();
  return (
    <View aria-live="polite" style={styles.area}>
      {loading ? (
        <Spinner color={fontColor} />
      ) : (
        <Label center color="secondaryTextColor" style={styles.words}>
          {query
            ? 'No restaurants found. Try another name, city or zip code.'
            : 'Type the name of your restaurant to find it.'}
        </Label>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  area: { alignItems: 'center', paddingVertical: 40, paddingHorizontal: 32 },
  words: { lineHeight: 22 },
});
