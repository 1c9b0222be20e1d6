import { type ComponentType, Fragment, type ReactNode, useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useTracking } from '@/core/events/tracking';
import { money } from '@/core/money';
import { getCashBalance, useGroupBalance } from '@/domain/storeHooks';
import { useFeature } from '@/store/features';
import { KeyboardAvoidButton } from '@/ui/buttons/KeyboardAvoidButton';
import { Seperator } from '@/ui/layout/separators';
import { spacing, useTheme } from '@/ui/theme';
import { InfoText, SectionTitle } from '@/ui/typography';
import type { Payable } from '../transaction/payable';
import { AvailableRewardTile } from './AvailableRewardTile';
import { BalanceLineItem } from './BalanceLineItem';
import { CreditBackPreviewFooter, FOOTER_ROOM } from './CreditBackPreviewFooter';
import { SavingsOption } from './SavingsOption';

type EditPaymentsPageProps = {
  transaction: Payable;
  goBack: () => void;
  /** Draws the two headings, with their margins. */
  HeaderComponent?: ComponentType<{ children: string }>;
};

const REWARDS = 'Rewards';
const WALLET = 'Savora Wallet';

/** The page "EditPayments" of the "Pay" modal. */
export const EditPayments = ({ transaction, goBack }: EditPaymentsPageProps) => (
  <EditPaymentsPage transaction={transaction} goBack={goBack} />
);

/** The member chooses the reward, and whether the balance pays. */
export function EditPaymentsPage(props: EditPaymentsPageProps) {
  const { transaction, goBack, HeaderComponent = BlockHeader } = props;
  const { offers, appliedOffer, balanceAmountNeeded, balanceAmountAvailable } = transaction;
  const { credit } = useFeature();
  const { log } = useTracking();
  // biome-ignore lint/correctness/useExhaustiveDependencies: it tells how the page was found.
  useEffect(() => {
    log('visit_edit_savings_screen', { offer_code: appliedOffer?.code });
  }, []);

  return (
    <>
      <ScrollView contentContainerStyle={styles.page}>
        {offers.length > 0 && (
          <>
            <HeaderComponent>{REWARDS}</HeaderComponent>
            <InfoText color="secondaryTextColor" style={styles.rule}>
              Only one reward can be applied to your check
            </InfoText>
            <RewardOptions transaction={transaction} />
          </>
        )}
        {credit.active && balanceAmountNeeded.value > 0 && balanceAmountAvailable.value > 0 && (
          <>
            <HeaderComponent>{WALLET}</HeaderComponent>
            <WalletOptions transaction={transaction} />
          </>
        )}
      </ScrollView>
      <CreditBackPreviewFooter transaction={transaction} />
      <KeyboardAvoidButton visible label="Review Bill" onPress={() => goBack()} />
    </>
  );
}

const BlockHeader = ({ children }: { children: string }) => (
  <SectionTitle accessibilityRole="header" style={styles.header}>
    {children}
  </SectionTitle>
);

function RewardOptions({ transaction }: { transaction: Payable }) {
  const { offers, appliedOffer, setOffer } = transaction;
  const { log } = useTracking();

  function choose(offer?: { id: number; code: string }) {
    log('check_rewards_savings_option', offer && { offer_code: offer.code });
    setOffer(offer ?? null);
  }

  return (
    <OptionBox label={REWARDS}>
      {offers.map((offer) => (
        <Fragment key={offer.id}>
          <AvailableRewardTile
            offer={offer}
            transaction={transaction}
            active={offer.id === appliedOffer?.id}
            onPress={() => choose(offer)}
          />
          <Seperator />
        </Fragment>
      ))}
      <SavingsOption
        title="Don’t apply available offer"
        active={!appliedOffer}
        onPress={() => choose()}
      >
        <InfoText color="secondaryTextColor">Save for another visit</InfoText>
      </SavingsOption>
    </OptionBox>
  );
}

function WalletOptions({ transaction }: { transaction: Payable }) {
  const { group, ignoreBalance, balanceAmountNeeded, balanceAmountAvailable } = transaction;
  const { creditBackSupported, currentCreditBackPercentLabel: rate } = transaction;
  const { log } = useTracking();
  const houseAccount = useGroupBalance(group?.id);
  const cash = getCashBalance();

  function choose(enabled: boolean) {
    log('check_wallet_savings_option', { enabled });
    transaction.setIgnoreBalance(!enabled);
  }

  return (
    <OptionBox label={WALLET}>
      <SavingsOption
        title="Available Balance"
        amount={money(Math.min(balanceAmountNeeded.value, balanceAmountAvailable.value))}
        active={!ignoreBalance}
        onPress={() => choose(true)}
      >
        <View style={styles.balances}>
          <BalanceLineItem
            label={`${group?.name} House Account`}
            amount={houseAccount}
            isDiscount={false}
          />
          {transaction.passSupported && (
            <BalanceLineItem
              label="Savora Cash"
              amount={cash}
              isDiscount={false}
              trailingTail={houseAccount.value !== 0}
            />
          )}
        </View>
      </SavingsOption>
      <Seperator />
      <SavingsOption
        title="Don’t use available balance"
        active={ignoreBalance}
        onPress={() => choose(false)}
      >
        <InfoText color="secondaryTextColor">
          {creditBackSupported && rate > 0
            ? `Maximize ${rate}% back`
            : 'Your entire bill will be charged to your selected payment card'}
        </InfoText>
      </SavingsOption>
    </OptionBox>
  );
}

function OptionBox({ label, children }: { label: string; children: ReactNode }) {
  const { separatorColor } = useTheme();
  return (
    <View
      role="radiogroup"
      aria-label={label}
      style={[styles.box, { borderColor: separatorColor }]}
    >
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { paddingBottom: FOOTER_ROOM },
  header: { marginTop: 24, marginHorizontal: spacing.screenPadding },
  rule: { marginTop: 6, marginHorizontal: spacing.screenPadding },
  box: { marginTop: 14, marginHorizontal: spacing.screenPadding, borderWidth: 1, borderRadius: 12 },
  balances: { marginTop: -6 },
});
