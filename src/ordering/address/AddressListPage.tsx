import { useEffect, useState } from 'react';
import { Keyboard, ScrollView, StyleSheet, View } from 'react-native';
import { newestGuard } from '@/core/async';
import { useUser } from '@/domain/member/useUser';
import { FirstLoad } from '@/ui/feedback/FirstLoad';
import { Spinner } from '@/ui/feedback/Spinner';
import { FormTextField } from '@/ui/fields/FormTextField';
import { SearchIcon } from '@/ui/icons';
import { spacing, useTheme } from '@/ui/theme';
import { Heading, SectionTitle } from '@/ui/typography';
import { AddressListItem } from './AddressListItem';
import type { AddressPageProps, AddressPages } from './addressPages';
import type { AddressSuggestion } from './addressSearch';
import { SavedAddressRow } from './SavedAddressRow';
import { useAddresses } from './useAddresses';
import { useAddressSearch } from './useAddressSearch';

export function AddressListPage({ goToPage }: AddressPageProps<'AddressList'>) {
  const { fontColor, insets } = useTheme();
  const addresses = useUser()?.addresses ?? [];
  const { reloadAddresses } = useAddresses();
  const { search, results } = useAddressSearch();
  const [text, setText] = useState('');
  const [isLoading, setLoading] = useState(true);
  const [wasRead, setRead] = useState(false);
  useEffect(() => {
    reloadAddresses()
      .then(setRead)
      .then(() => setLoading(false));
  }, [reloadAddresses]);

  // A suggestion takes a while to look up, and the member may press another row meanwhile.
  const [startPress] = useState(newestGuard);
  const edit = (address?: AddressPages['EditAddress']['address']) => {
    startPress();
    Keyboard.dismiss();
    goToPage('EditAddress', { address });
  };
  const onPressEditManual = () => edit();
  const onPressAutocomplete = async (suggestion: AddressSuggestion) => {
    Keyboard.dismiss();
    const isNewest = startPress();
    const found = await suggestion.getAddress();
    if (isNewest()) edit(found);
  };

  if (isLoading)
    return (
      <View style={styles.loading}>
        <Spinner type="Bounce" size={50} color={fontColor} />
      </View>
    );

  return (
    <ScrollView
      keyboardShouldPersistTaps="always"
      contentContainerStyle={{ paddingBottom: insets.bottom + 24 }}
    >
      <View style={styles.search}>
        <SectionTitle accessibilityRole="header">Addresses</SectionTitle>
        <FormTextField
          testID="AddressList.Search"
          accessibilityLabel="Enter your address"
          placeholder="Enter your address..."
          icon={SearchIcon}
          clearButtonMode="always"
          autoCorrect={false}
          value={text}
          onChangeValue={(typed) => {
            setText(typed);
            search(typed);
          }}
        />
      </View>
      {text !== '' && (
        <>
          {results.length > 0 && <ListHeading title="Results" />}
          {results.map((suggestion, index) => (
            <AddressListItem
              // biome-ignore lint/suspicious/noArrayIndexKey: two places may bear the same label.
              key={index}
              title={suggestion.getLabels().primaryLabel}
              subtitle={suggestion.getLabels().secondaryLabel}
              onPress={() => onPressAutocomplete(suggestion)}
            />
          ))}
          <AddressListItem title="Enter Address Manually" onPress={onPressEditManual} />
        </>
      )}
      {!wasRead && addresses.length === 0 && text === '' && (
        <FirstLoad load={() => reloadAddresses().then(setRead)} />
      )}
      {addresses.length > 0 && <ListHeading title="Recent" />}
      {addresses.map((address, index) => (
        <SavedAddressRow
          key={address.id}
          address={address}
          isDefault={index === 0}
          onPress={() => edit(address)}
        />
      ))}
    </ScrollView>
  );
}

const ListHeading = ({ title }: { title: string }) => (
  <Heading accessibilityRole="header" style={styles.heading}>
    {title}
  </Heading>
);

const styles = StyleSheet.create({
  loading: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  search: { gap: 16, paddingTop: 24, paddingHorizontal: spacing.screenPadding },
  heading: { marginTop: 28, marginBottom: 4, marginHorizontal: spacing.screenPadding },
});
