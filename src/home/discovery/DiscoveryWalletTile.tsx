import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTracking } from '@/core/events/tracking';
import { formatCurrency } from '@/core/money';
import { getCashBalance, getProjectAccounts } from '@/domain/storeHooks';
import { useCashRates } from '@/domain/wallet/creditBack';
import { useNavigation } from '@/shell/useNavigation';
import { ChevronRightIcon } from '@/ui/icons/arrows';
import { StarBadgeIcon } from '@/ui/icons/marks';
import { AddFundsIcon, CashBackPrimaryIcon, WalletCardsIcon } from '@/ui/icons/money';
import { useModal } from '@/ui/modals/useModal';
import { Touchable } from '@/ui/Touchable';
import { fonts, SCREEN_WIDTH, spacing, useTheme } from '@/ui/theme';
import { ResponsiveSize } from '@/ui/theme/responsive';
import { BaseText, InfoText } from '@/ui/typography';
import { useExpirationCredit } from './expiringCredit';
import { walletSummary } from './walletSummary';

const REMINDER_DAYS = 30;

/** What the member can spend, with the ways into the wallet. */
export function DiscoveryWalletTile() {
  const { tileColor, borderColor, separatorColor, fontColor } = useTheme();
  const navigation = useNavigation();
  const { openModal } = useModal();
  const { log } = useTracking();
  const { showExpiration, expirationAmount, expirationText } = useExpirationCredit(REMINDER_DAYS);
  const summary = walletSummary({
    ...useCashRates(),
    cashBalance: getCashBalance(),
    groupBalances: getProjectAccounts().map(({ balance }) => balance),
    creditBack: expirationAmount,
  });
  if (!summary) return null;

  function openWallet() {
    log('click_available_balance');
    navigation.navigate('Wallet');
  }

  const divider = <View style={[styles.divider, { backgroundColor: separatorColor }]} />;
  return (
    <View style={[styles.tile, { backgroundColor: tileColor, borderColor }]}>
      <View style={styles.parts}>
        <Part label={summary.label} onPress={openWallet}>
          <WalletCardsIcon />
        </Part>
        {divider}
        <Part label="Available" onPress={openWallet} isWide>
          <Amount text={summary.available} />
        </Part>
        {divider}
        {summary.rateLabel ? (
          <Part label={summary.rateLabel} onPress={() => openModal('CashBackAlert', {})}>
            <CashBackPrimaryIcon />
          </Part>
        ) : (
          <Part label="Add Funds" onPress={() => openModal('TopUp', {})}>
            <AddFundsIcon />
          </Part>
        )}
      </View>
      {showExpiration && (
        <Touchable
          accessibilityRole="button"
          onPress={() => navigation.navigate('ExpiringCredit')}
          style={[styles.reminder, { borderColor: separatorColor }]}
        >
          <StarBadgeIcon />
          <InfoText style={styles.reminderText}>
            {`${formatCurrency(expirationAmount)} Cash back ${expirationText}`}
          </InfoText>
          <ChevronRightIcon fill={fontColor} />
        </Touchable>
      )}
    </View>
  );
}

type PartProps = { label: string; onPress: () => void; isWide?: boolean; children: ReactNode };

const Part = ({ label, onPress, isWide, children }: PartProps) => (
  <Touchable
    accessibilityRole="button"
    onPress={onPress}
    style={[styles.part, isWide ? styles.middle : styles.side]}
  >
    <View style={styles.sign}>{children}</View>
    <InfoText color="secondaryTextColor">{label}</InfoText>
  </Touchable>
);

const SIDE_WIDTH = 105;
const AMOUNT_WIDTH = SCREEN_WIDTH - 2 * (spacing.screenPadding + SIDE_WIDTH) - 12;
/** Of a character in a bold amount, at most, as a part of the font's size. */
const CHARACTER_WIDTH = 0.58;

/** A browser can't shrink a text to fit, so a long amount starts out smaller. */
function Amount({ text }: { text: string }) {
  const fontSize = Math.min(ResponsiveSize(24), AMOUNT_WIDTH / (text.length * CHARACTER_WIDTH));
  return (
    <BaseText numberOfLines={1} adjustsFontSizeToFit style={{ fontFamily: fonts.bold, fontSize }}>
      {text}
    </BaseText>
  );
}

const styles = StyleSheet.create({
  tile: { marginHorizontal: spacing.screenPadding, marginTop: 12, borderWidth: 1, borderRadius: 8 },
  parts: { flexDirection: 'row' },
  part: { alignItems: 'center', gap: 4, paddingVertical: 14 },
  side: { width: SIDE_WIDTH },
  middle: { flex: 1 },
  sign: { justifyContent: 'center', height: 32 },
  divider: { width: 1, marginVertical: 16 },
  reminder: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 44,
    paddingHorizontal: 14,
    borderTopWidth: 1,
  },
  reminderText: { flex: 1, fontFamily: fonts.bold },
});
