import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useTracking } from '@/core/events/tracking';
import { locationsLabel } from '@/domain/labels';
import type { SearchConfig } from '@/domain/search/searchConfig';
import { Skeleton } from '@/ui/feedback/Skeleton';
import { Touchable } from '@/ui/Touchable';
import { fonts, spacing, useTheme } from '@/ui/theme';
import { ResponsiveSize } from '@/ui/theme/responsive';
import { InfoText, SectionTitle, SubText } from '@/ui/typography';
import { ListSwitchView } from './ListViewSwitch';
import { countInView, showSearchSheetHeader, summarizeFilters } from './searchSummary';
import type { ListMode } from './sheetProps';

type HeaderProps = Pick<ComponentProps<typeof Animated.View>, 'style'> & {
  searchConfig: SearchConfig;
  loading?: boolean;
};

type SearchSheetHeaderProps = HeaderProps & {
  listMode: ListMode;
  onChangeListMode(mode: ListMode): void;
  onTapClear(): void;
  /** How many of the results the map shows, once that is known. */
  locationsInRegion?: number;
  /** How many there are below. */
  listedLocations: number;
  showSeparator?: boolean;
};

/** Names the search above its results. */
export function SearchSheetHeader(props: SearchSheetHeaderProps) {
  const { searchConfig, locationsInRegion: inView, showSeparator = true } = props;
  const { log } = useTracking();
  const hasText = showSearchSheetHeader(searchConfig);
  const clear = () => {
    log('click_reset_filters');
    props.onTapClear();
  };

  return (
    <Animated.View style={[styles.header, props.style]}>
      <View style={styles.row}>
        {hasText ? (
          <Titles title="Search Results" />
        ) : (
          <Titles label="Search Results" title={summarizeFilters(searchConfig)} />
        )}
        <ListSwitchView
          value={props.listMode === 'gallery'}
          onChange={(isGallery) => props.onChangeListMode(isGallery ? 'gallery' : 'list')}
          style={styles.switch}
        />
      </View>
      <View style={styles.row}>
        <LocationCountWithSkeleton
          loading={props.loading}
          text={
            inView === undefined ? '' : countInView(inView, props.listedLocations, searchConfig)
          }
        />
        <Touchable
          testID="clearFilters"
          accessibilityRole="button"
          accessibilityLabel="Clear Filters"
          accessibilityHint="Clear all filters applied to the search"
          hitSlop={10}
          onPress={clear}
        >
          <InfoText color="borderBlue" style={styles.clear}>
            {hasText ? 'Clear Search' : 'Clear Filters'}
          </InfoText>
        </Touchable>
      </View>
      {showSeparator && <Divider />}
    </Animated.View>
  );
}

type GuideSheetHeaderProps = HeaderProps & { locationsInGuide?: number; description?: string };

export function GuideSheetHeader(props: GuideSheetHeaderProps) {
  const { searchConfig, locationsInGuide = 0, description } = props;
  return (
    <Animated.View style={[styles.header, props.style]}>
      <Titles label="SAVORA GUIDE" title={searchConfig.label} />
      <LocationCountWithSkeleton loading={props.loading} text={locationsLabel(locationsInGuide)} />
      {description ? (
        <InfoText mt={10} style={styles.line}>
          {description}
        </InfoText>
      ) : null}
      <Divider />
    </Animated.View>
  );
}

const Titles = ({ label, title }: { label?: string; title?: string }) => (
  <View style={styles.titles}>
    {label && (
      <SubText color="yellow" style={styles.label}>
        {label}
      </SubText>
    )}
    {title ? (
      <SectionTitle role="heading" style={styles.title}>
        {title}
      </SectionTitle>
    ) : null}
  </View>
);

type CountProps = { loading?: boolean; text: string };

export const LocationCountWithSkeleton = ({ loading = false, text }: CountProps) => (
  <Skeleton
    isLoading={loading}
    containerStyle={styles.count}
    layout={[{ width: 150, height: 16, marginTop: 3 }]}
  >
    <InfoText color="secondaryTextColor" style={styles.line}>
      {text}
    </InfoText>
  </Skeleton>
);

function Divider() {
  const { type, borderColor } = useTheme();
  return (
    <View
      style={[styles.divider, { backgroundColor: type === 'dark' ? '#4a3b51' : borderColor }]}
    />
  );
}

const styles = StyleSheet.create({
  header: { paddingHorizontal: spacing.screenPadding },
  row: { flexDirection: 'row', alignItems: 'flex-start', justifyContent: 'space-between', gap: 12 },
  titles: { flexShrink: 1 },
  label: { fontFamily: fonts.bold, lineHeight: ResponsiveSize(15), textTransform: 'uppercase' },
  title: { lineHeight: ResponsiveSize(30) },
  switch: { marginTop: -8, marginBottom: 6 },
  count: { flexShrink: 1, minHeight: 20 },
  line: { lineHeight: 20 },
  clear: { fontFamily: fonts.bold, lineHeight: 20 },
  divider: { height: 1, marginVertical: spacing.screenPadding },
});
