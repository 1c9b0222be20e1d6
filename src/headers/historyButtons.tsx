import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { useTracking } from '@/core/events/tracking';
import { openExplore } from '@/shell/openExplore';
import { useNavigation } from '@/shell/useNavigation';
import { useFeature } from '@/store/features';
import { RecieptIcon } from '@/ui/icons/money';
import { SearchIcon } from '@/ui/icons/things';
import { Touchable } from '@/ui/Touchable';
import { useTheme } from '@/ui/theme';

/** Leads to the history, where that has no tab of its own. */
export function HistoryHeaderButton({ showBackground = true }) {
  const { gifting, offers } = useFeature();
  const { fontColor } = useTheme();
  const navigation = useNavigation();
  const { log } = useTracking();
  if (!gifting.active || !offers.active) return null;
  return (
    <HistoryButton
      accessibilityLabel="Open transaction history list"
      showBackground={showBackground}
      onPress={() => {
        log('click_history_icon');
        navigation.navigate('History', { isSettingsMode: true });
      }}
    >
      <RecieptIcon width={20} fill={fontColor} />
    </HistoryButton>
  );
}

/** Takes the history button's place where the history is a tab. */
export function BackupSearchButton() {
  const { fontColor } = useTheme();
  return (
    <HistoryButton accessibilityLabel="Search" onPress={openExplore}>
      <SearchIcon width={20} fill={fontColor} />
    </HistoryButton>
  );
}

type HistoryButtonProps = ComponentProps<typeof Touchable> & { showBackground?: boolean };

/** The square at the right end of a header. */
export function HistoryButton({ showBackground = true, style, ...button }: HistoryButtonProps) {
  const { tileAccent } = useTheme();
  return (
    <Touchable
      accessibilityRole="button"
      {...button}
      style={[styles.button, showBackground && { backgroundColor: tileAccent }, style]}
    />
  );
}

const styles = StyleSheet.create({
  button: {
    width: 48,
    height: 48,
    borderRadius: 12,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
