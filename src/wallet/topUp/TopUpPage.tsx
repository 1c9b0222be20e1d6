import { type ReactNode, useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { recordEvent } from '@/core/events/record';
import { useTracking } from '@/core/events/tracking';
import { NavigationRef } from '@/core/navigation';
import type { BrandGroup } from '@/domain/entities';
import { CardSelector } from '@/funds/cards/CardSelector';
import { useActiveMarketingCampaign } from '@/funds/cash/marketingPromos';
import { CreditSold } from '@/funds/cash/topUp/CreditSold';
import { PassCreditBanner } from '@/funds/cash/topUp/PassCreditBanner';
import { PurchaseTerms } from '@/funds/cash/topUp/PurchaseTerms';
import { TopUpButtons } from '@/funds/cash/topUp/TopUpButtons';
import { useCash } from '@/funds/cash/useCash';
import { useCredit } from '@/funds/cash/useCredit';
import { afterSuccess } from '@/funds/runner/afterSuccess';
import type { CreditOption } from '@/store/records/cash';
import { useAlert } from '@/ui/alert/useAlert';
import { KeyboardAvoidButton } from '@/ui/buttons/KeyboardAvoidButton';
import { FirstLoad } from '@/ui/feedback/FirstLoad';
import { Spinner } from '@/ui/feedback/Spinner';
import { Seperator } from '@/ui/layout/separators';
import type { PagerPageProps } from '@/ui/pager/pagerTypes';
import { spacing, useTheme } from '@/ui/theme';
import { useModalOpenTracking } from '@/ui/tracking';
import { showPurchaseSuccess } from './purchaseSuccess';
import { CashBalanceRow, GroupBrands } from './topUpHeads';
import { isSoldOut, type TopUpPages, type TopUpParams } from './topUpPages';

type TopUpPageProps = TopUpParams & PagerPageProps<TopUpPages>;

/** The member chooses an amount and a card, and buys. */
export const TopUpPage = ({ group, ...page }: TopUpPageProps) =>
  group ? <GroupTopUp {...page} group={group} /> : <CashTopUp {...page} />;

function CashTopUp({ options, showBalance = true, ...page }: TopUpPageProps) {
  const account = useCash({ selectedOption: page.selectedOption, options });
  const { refresh } = account;
  // The prices in the store may be two hours old.
  useEffect(() => void refresh(), [refresh]);
  return (
    <AddFunds {...page} account={account} loadOptions={account.refresh}>
      {showBalance && <CashBalanceRow balance={account.balance} />}
      <PassCreditBanner />
    </AddFunds>
  );
}

function GroupTopUp({
  options,
  showBalance = true,
  ...page
}: TopUpPageProps & { group: BrandGroup }) {
  const account = useCredit({ group: page.group, selectedOption: page.selectedOption, options });
  const brands = showBalance && <GroupBrands group={page.group} />;
  if (isSoldOut({ group: page.group, options }))
    return (
      <ScrollView contentContainerStyle={styles.page}>
        {brands}
        <View style={styles.choices}>
          <CreditSold />
        </View>
      </ScrollView>
    );

  return (
    <AddFunds {...page} account={account}>
      {brands}
    </AddFunds>
  );
}

type Account = Omit<ReturnType<typeof useCredit>, 'purchase' | 'isOnSale'> & { isOnSale?: boolean };

type AddFundsProps = TopUpPageProps & {
  account: Account;
  /** Absent where the options come with the catalog. */
  loadOptions?: () => Promise<unknown>;
  children: ReactNode;
};

function AddFunds({ account, loadOptions, children, ...page }: AddFundsProps) {
  const { fontColor, tileAccent } = useTheme();
  const { withError } = useAlert();
  const { options, option, paymentMethod, setPaymentMethod, isLocked } = account;
  const reportChoice = useTopUpReport(page.selectedOption);

  useEffect(() => {
    if (page.card) setPaymentMethod(page.card);
  }, [page.card, setPaymentMethod]);

  function choose(chosen?: CreditOption) {
    // The amount on the page stays the one that is being charged.
    if (isLocked) return;
    reportChoice(chosen ?? option);
    account.setOption(chosen);
  }

  function learnMore() {
    NavigationRef.current?.navigate('CashMarketing');
    page.closeModal?.();
  }

  async function purchase() {
    if (!option) return;
    try {
      const bought = await account.purchaseCreditOption(paymentMethod, {
        onCardNeedsUpdating: (card, errorType) =>
          page.goToPage('UpdateCard', { card, errorType, hideCardNumber: true }),
      });
      if (!bought) return;
      await afterSuccess(
        () => page.closeModal?.(),
        () =>
          bought.told(
            page.showSuccessModal === false ? undefined : showPurchaseSuccess(option, page.group),
          ),
        () => page.onSuccessfulPurchase?.(option),
      );
    } catch (failure) {
      withError(failure);
    }
  }

  return (
    <>
      <ScrollView contentContainerStyle={styles.page}>
        {children}
        <View style={styles.choices}>
          {options.length === 0 && loadOptions ? (
            <FirstLoad load={loadOptions} />
          ) : options.length === 0 ? (
            <View style={styles.waiting}>
              <Spinner type="Bounce" size={50} color={fontColor} />
            </View>
          ) : (
            <TopUpButtons
              options={options}
              value={option}
              onChange={choose}
              onPressLearnMore={page.showLearnMore ? learnMore : undefined}
              color={tileAccent}
              style={{ height: account.isOnSale ? 74 : 60 }}
            />
          )}
          <Seperator mv={spacing.screenPadding} />
          <CardSelector value={paymentMethod} onChange={setPaymentMethod} disabled={isLocked} />
          <PurchaseTerms />
        </View>
      </ScrollView>
      <KeyboardAvoidButton
        visible={Boolean(option && paymentMethod)}
        loading={account.loading}
        color="green"
        label="Purchase"
        onPress={purchase}
      />
    </>
  );
}

/** Reports the visit. The function that it gives reports a pressed option. */
function useTopUpReport(selectedOption?: CreditOption) {
  const { log } = useTracking();
  const campaign_name = useActiveMarketingCampaign() || 'none';
  useModalOpenTracking('visit_app_prepurchase_screen', { campaign_name });
  // biome-ignore lint/correctness/useExhaustiveDependencies: it tells how the page opened.
  useEffect(() => {
    recordEvent('earn_credit_open', selectedOption);
  }, []);

  return (option?: CreditOption) =>
    log('click_app_prepurchase_option', {
      prepurchase_credit_amt: option?.creditAmount,
      prepurchase_bonus_percent: option?.bonus,
      prepurchase_paid_amt: option?.payAmount,
      campaign_name,
    });
}

const styles = StyleSheet.create({
  page: { paddingBottom: 120 },
  choices: { paddingTop: spacing.screenPadding, paddingHorizontal: spacing.screenPadding },
  waiting: { alignItems: 'center', paddingVertical: 48 },
});
