import type { Ref } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { type FieldHandle, FormTextField } from '@/ui/fields/FormTextField';
import { CrossIcon } from '@/ui/icons/marks';
import { SearchIcon } from '@/ui/icons/things';
import { Touchable } from '@/ui/Touchable';
import { useTheme } from '@/ui/theme';
import { Header, type HeaderProps } from './Header';

type HeaderWithSearchProps = HeaderProps & {
  inputRef?: Ref<FieldHandle>;
  search: string;
  setSearch: (text: string) => void;
  /** The member has taken the field up: in a browser, not when Tab only passes through it. */
  onFocus?: () => void;
  onDismiss?: () => void;
  /** The button beside the field closes the search. */
  showCloseButton?: boolean;
  /** False: the field has the row to itself. */
  showActionButton?: boolean;
  inputColor?: string;
};

export function HeaderWithSearch({
  inputRef,
  search,
  setSearch,
  onFocus,
  onDismiss,
  showCloseButton,
  showActionButton = true,
  inputColor,
  ...header
}: HeaderWithSearchProps) {
  const { searchColor, borderColor, tileColor, fontColor } = useTheme();
  const typing =
    Platform.OS === 'web'
      ? {
          onPress: onFocus,
          onSubmitEditing: onFocus,
          onChangeValue(text: string) {
            onFocus?.();
            setSearch(text);
          },
        }
      : { onFocus, onChangeValue: setSearch };
  return (
    <View>
      <Header {...header} />
      <View style={styles.search}>
        <FormTextField
          ref={inputRef}
          icon={SearchIcon}
          placeholder="Search for restaurant or city…"
          returnKeyType="search"
          value={search}
          {...typing}
          containerStyle={styles.field}
          style={[styles.frame, { backgroundColor: inputColor ?? searchColor }]}
        />
        {showActionButton && (
          <Touchable
            accessibilityRole="button"
            accessibilityLabel="Close search"
            onPress={() => {
              onDismiss?.();
              setSearch('');
            }}
            style={[styles.action, { borderColor, backgroundColor: tileColor }]}
          >
            {showCloseButton && <CrossIcon fill={fontColor} />}
          </Touchable>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  search: { flexDirection: 'row', alignItems: 'center', marginTop: 16 },
  field: { flex: 1 },
  frame: { height: 48 },
  action: {
    width: 48,
    height: 48,
    marginLeft: 4,
    borderWidth: 1,
    borderRadius: 12,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
