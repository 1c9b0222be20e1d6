import { StyleSheet } from 'react-native';
import { useTracking } from '@/core/events/tracking';
import { useNavigation } from '@/shell/useNavigation';
import { useFeature } from '@/store/features';
import { RecieptIcon } from '@/ui/icons/money';
import { Touchable } from '@/ui/Touchable';
import { useTheme } from '@/ui/theme';

/** Leads to the history, where that has no tab of its own. */
export function HistoryHeaderButton({ showBackground = true }) {
  const { gifting, offers } = useFeature();
  const { fontColor, tileAccent } = useTheme();
  const navigation = useNavigation();
  const { log } = useTracking();
  if (!gifting.active || !offers.active) return null;
  return (
    <Touchable
      accessibilityRole="button"
      accessibilityLabel="Open transaction history list"
      onPress={() => {
        log('click_history_icon');
        navigation.navigate('History', { isSettingsMode: true });
      }}
      style={[styles.button, showBackground && { backgroundColor: tileAccent }]}
    >
      <RecieptIcon width={20} fill={fontColor} />
    </Touchable>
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
