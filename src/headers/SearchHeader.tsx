import { useEffect, useRef, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { afterInteractions } from '@/core/async';
import { recordEvent } from '@/core/events/record';
import type { BrandGroup } from '@/domain/entities';
import { accountsLabel } from '@/domain/labels';
import { useGroupSearch } from '@/domain/search/useGroupSearch';
import { selectShownGroups, useSelector } from '@/domain/selectors';
import { getProjectAccounts, useSettings } from '@/domain/storeHooks';
import { HistoryHeaderButton } from '@/headers/historyButtons';
import { Concealable } from '@/ui/Concealable';
import type { FieldHandle } from '@/ui/fields/FormTextField';
import { spacing, useTheme } from '@/ui/theme';
import { useBackPress } from '@/ui/useBackPress';
import { HeaderWithSearch } from './HeaderWithSearch';
import { SearchOverlay } from './SearchOverlay';

type SearchHeaderProps = {
  screenId: string;
  isSearching: boolean;
  onSearch: () => void;
  onEnd: () => void;
};

/** The greeting with a search field, which opens the search over the whole screen. */
export function SearchHeader({ screenId, isSearching, onSearch, onEnd }: SearchHeaderProps) {
  const { tileColor, borderColor, backgroundColor } = useTheme();
  const { country } = useSettings();
  const accountCount = getProjectAccounts().length;
  const { query, searchQuery, results, loading } = useGroupSearch(
    useSearchedGroups(isSearching),
    10,
  );
  const reportSearch = useSearchReport(screenId);
  const overlayField = useRef<FieldHandle>(null);
  // Until then the header's own field takes what is typed, so that no letter is lost.
  const [hasFocusMoved, setFocusMoved] = useState(false);

  useEffect(() => {
    if (!isSearching) return;
    // The overlay opens its field with its next drawing.
    const opening = setTimeout(() => {
      overlayField.current?.focus();
      setFocusMoved(true);
    }, 0);
    return () => {
      clearTimeout(opening);
      setFocusMoved(false);
    };
  }, [isSearching]);

  const end = () => {
    Keyboard.dismiss();
    onEnd();
    searchQuery('');
  };

  useBackPress(() => {
    if (isSearching) end();
    return isSearching;
  });

  return (
    <View style={[styles.header, { backgroundColor: tileColor, borderColor }]}>
      <Concealable hidden={hasFocusMoved}>
        <HeaderWithSearch
          subtitle={
            country === 'NZL' ? 'Thank you for supporting local' : accountsLabel(accountCount)
          }
          rightContent={country === 'US' && <HistoryHeaderButton />}
          inputColor={backgroundColor}
          showActionButton={false}
          search={query}
          setSearch={(text) => {
            searchQuery(text);
            reportSearch(text);
          }}
          onFocus={onSearch}
          onDismiss={end}
        />
      </Concealable>
      <SearchOverlay
        visible={isSearching}
        searchResults={results}
        loading={loading}
        onDismiss={end}
        header={
          <HeaderWithSearch
            inputRef={overlayField}
            subtitle="Explore locations around you"
            showCloseButton
            search={query}
            setSearch={searchQuery}
            onDismiss={end}
          />
        }
      />
    </View>
  );
}

const noGroups: BrandGroup[] = [];

/** The groups are many: the first drawing goes without them. */
function useSearchedGroups(isSearching: boolean) {
  const [isDrawn, setIsDrawn] = useState(false);
  useEffect(() => afterInteractions(() => setIsDrawn(true)), []);
  return useSelector(isDrawn || isSearching ? selectShownGroups : () => noGroups);
}

/** Reports a text once the member has stopped typing, also when they have left by then. */
function useSearchReport(screenId: string) {
  const pause = useRef<ReturnType<typeof setTimeout>>(undefined);
  return (query: string) => {
    clearTimeout(pause.current);
    pause.current = setTimeout(() => recordEvent('app_search', { query, screenId }), 3000);
  };
}

const styles = StyleSheet.create({
  header: { padding: spacing.screenPadding, borderBottomWidth: 1 },
});
