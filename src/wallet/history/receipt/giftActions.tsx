import { StyleSheet, View } from 'react-native';
import { useTracking } from '@/core/events/tracking';
import { useGiftShare } from '@/gifting/delivery/useGiftShare';
import {
  refreshHistoryTransaction,
  setManuallyHistoryTransaction,
} from '@/payment/history/historyTransactionCache';
import { updateHistoryInBackground } from '@/payment/history/useHistory';
import { useNavigation } from '@/shell/useNavigation';
import type { TransactionGift } from '@/store/records/transaction';
import { useAlert } from '@/ui/alert/useAlert';
import { Button } from '@/ui/buttons/Button';
import { ReturnIcon } from '@/ui/icons/arrows';
import { spacing, useTheme } from '@/ui/theme';
import type { GiftProps } from './GiftBlock';
import { RoundButton } from './RoundButton';

export function RevokeGiftButton({ record, gift }: GiftProps) {
  const navigation = useNavigation();
  const { log } = useTracking();
  const { alert, withError } = useAlert();
  const { loading, revokeGift } = useGiftShare(gift);

  function showRevoked() {
    // The member may have left while the request was under way.
    if (navigation.isFocused()) navigation.goBack();
    // Opened again within a minute, the receipt comes from the cache.
    setManuallyHistoryTransaction({ ...record, gift: { ...gift, revoked: true } });
    updateHistoryInBackground().catch(() => {});
    alert('Gift Revoked', 'Your gift was successfully revoked', { status: 'success' });
  }

  /** Somebody has mostly claimed it meanwhile, and it can't be revoked or shared any more. */
  function showRefusal(failure: unknown) {
    withError(failure);
    refreshHistoryTransaction(record);
    updateHistoryInBackground().catch(() => {});
  }

  return (
    <Button
      label="Revoke Gift"
      loading={loading}
      onPress={() => {
        log('click_revoke_gift');
        return revokeGift().then(showRevoked, showRefusal);
      }}
    />
  );
}

/** Lies over the foot of the receipt. */
export function ShareGiftBar({ gift }: { gift: TransactionGift }) {
  const navigation = useNavigation();
  const { log } = useTracking();
  const { openShareMenu } = useGiftShare(gift);
  const { insets, tileColor, separatorColor } = useTheme();
  const look = {
    paddingBottom: Math.max(insets.bottom, 10) + 4,
    backgroundColor: tileColor,
    borderColor: separatorColor,
  };
  return (
    <View style={[styles.bar, look]}>
      <RoundButton
        testID="homeButton"
        accessibilityLabel="Return"
        icon={ReturnIcon}
        onPress={() => navigation.goBack()}
      />
      <Button
        label="Share"
        color="green"
        rounded
        onPress={() => {
          log('click_share_gift');
          openShareMenu();
        }}
        style={styles.share}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    // Only the upper edge of the border shows.
    left: -1,
    right: -1,
    bottom: -1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.small,
    paddingTop: spacing.medium,
    paddingHorizontal: spacing.screenPadding,
    borderWidth: 1,
    borderTopLeftRadius: 24,
    borderTopRightRadius: 24,
  },
  share: { flex: 1 },
});
