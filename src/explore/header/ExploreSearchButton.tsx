import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { type GestureResponderEvent, StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, { Easing, FadeInUp, FadeOutUp, useReducedMotion } from 'react-native-reanimated';
import { useFeature } from '@/store/features';
import { FormField } from '@/ui/fields/FormField';
import { CrossIcon } from '@/ui/icons/marks';
import { MenuIcon } from '@/ui/icons/things';
import { Touchable } from '@/ui/Touchable';
import { useTheme } from '@/ui/theme';
import { ResponsiveSize } from '@/ui/theme/responsive';
import { Label } from '@/ui/typography';
import { useNearbySuggestedSearches } from './search/useNearbySuggestedSearches';
import { useUserHasSearched } from './search/userHasSearched';
import { useAccessibility } from './useAccessibility';

export const SEARCH_HEADER_HEIGHT = 46;

export type ExploreSearchButtonProps = {
  /** The text that the map shows results for. */
  searchQuery?: string;
  loading: boolean;
  /** The menu icon is part of the button: the event tells where the press fell. */
  onPress: (event: GestureResponderEvent) => void;
  onClearPress: () => void;
};

/** Looks like a search field, and opens the real one. */
export function ExploreSearchButton({
  searchQuery,
  loading,
  onPress,
  onClearPress,
}: ExploreSearchButtonProps) {
  const { fontColor } = useTheme();
  return (
    <View style={styles.button}>
      <Touchable
        testID="ExploreSearch.OpenButton"
        accessibilityRole="button"
        accessibilityLabel="Search for cuisines, restaurants or locations"
        activeOpacity={0.9}
        onPress={onPress}
        style={styles.target}
      >
        <FakeSearchField searchQuery={searchQuery} />
      </Touchable>
      {searchQuery && !loading ? (
        <Touchable
          testID="ExploreSearch.CrossIcon"
          accessibilityRole="button"
          accessibilityLabel="Clear search"
          onPress={onClearPress}
          style={styles.clear}
        >
          <CrossIcon width={12} height={12} fill={fontColor} />
        </Touchable>
      ) : null}
    </View>
  );
}

/** Of what floats over the map in the search's row. */
export function usePillStyle(): ViewStyle {
  const { type, searchColor, borderColor, mediumDarkGrey } = useTheme();
  return {
    height: SEARCH_HEADER_HEIGHT,
    borderRadius: SEARCH_HEADER_HEIGHT / 2,
    borderWidth: 1,
    borderColor: type === 'light' ? borderColor : mediumDarkGrey,
    backgroundColor: searchColor,
    boxShadow: '0 2px 8px rgba(0, 0, 0, 0.1)',
  };
}

function FakeSearchField({ searchQuery }: { searchQuery?: string }) {
  const pill = usePillStyle();
  const hasScreenReader = useAccessibility();
  const [hasSearched] = useUserHasSearched();
  const suggests = useFeature().suggestedSearches.active && !hasSearched && !searchQuery;
  return (
    <View aria-hidden style={styles.untouchable}>
      <FormField icon={hasScreenReader ? undefined : MenuIcon} style={pill}>
        {searchQuery ? (
          <Label numberOfLines={1} style={[styles.text, styles.query]}>
            {searchQuery}
          </Label>
        ) : (
          <Label color="placeholderColor" style={styles.text}>
            {suggests ? 'Search for' : 'Search...'}
          </Label>
        )}
        {suggests && <RotatingTheme />}
      </FormField>
    </View>
  );
}

function RotatingTheme() {
  const { suggestions } = useNearbySuggestedSearches(4);
  const isFocused = useIsFocused();
  const isStill = useReducedMotion();
  const [index, setIndex] = useState(0);
  useEffect(() => {
    if (!isFocused || isStill) return;
    const next = () => setIndex((shown) => (shown + 1 < suggestions.length ? shown + 1 : 0));
    const timer = setInterval(next, 3500);
    return () => clearInterval(timer);
  }, [suggestions, isFocused, isStill]);

  const label = suggestions[index]?.label;
  return (
    <View style={styles.themes}>
      {label && (
        <Animated.View key={label} entering={comeIn} exiting={goOut} style={styles.theme}>
          <Label color="placeholderColor" numberOfLines={1} style={styles.text}>
            "{label}"
          </Label>
        </Animated.View>
      )}
    </View>
  );
}

const comeIn = FadeInUp.duration(400).easing(Easing.linear);
const goOut = FadeOutUp.duration(400).easing(Easing.linear);

const styles = StyleSheet.create({
  button: { flex: 1 },
  target: { borderRadius: SEARCH_HEADER_HEIGHT / 2 },
  untouchable: { pointerEvents: 'none' },
  text: { lineHeight: ResponsiveSize(22) },
  query: { flex: 1, marginRight: 24 },
  // What comes and goes is cut off within the field, before it reaches the edge.
  themes: {
    flex: 1,
    alignSelf: 'stretch',
    marginVertical: 10,
    marginLeft: 4,
    overflow: 'hidden',
  },
  theme: { ...StyleSheet.absoluteFill, justifyContent: 'center' },
  clear: {
    position: 'absolute',
    right: 0,
    height: SEARCH_HEADER_HEIGHT,
    justifyContent: 'center',
    paddingHorizontal: 16,
    borderRadius: SEARCH_HEADER_HEIGHT / 2,
  },
});
