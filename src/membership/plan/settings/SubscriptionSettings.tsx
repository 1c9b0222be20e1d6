import { StyleSheet, View } from 'react-native';
import { startHeartbeat } from '@/domain/heartbeat';
import { CardSelector } from '@/funds/cards/CardSelector';
import { usePaymentMethods } from '@/funds/cards/usePaymentMethods';
import { useCash } from '@/funds/cash/useCash';
import { BrandedPassShield } from '@/illustrations/BrandedPassShield';
import { DarkScreen } from '@/membership/DarkScreen';
import { PassMemberBenefits } from '@/membership/sales/PassMemberBenefits';
import { TermsNote } from '@/membership/sales/TermsNote';
import type { HomeRoutes, ScreenProps } from '@/shell/routes';
import { store } from '@/store/store';
import { Button } from '@/ui/buttons/Button';
import { ErrorAnchor } from '@/ui/fields/ErrorAnchor';
import { CrossIcon } from '@/ui/icons';
import { ScrollingSafeArea } from '@/ui/layout/safeArea';
import { Seperator } from '@/ui/layout/separators';
import { useModal } from '@/ui/modals/useModal';
import { Touchable } from '@/ui/Touchable';
import { darkTheme, fonts, spacing } from '@/ui/theme';
import { ResponsiveSize } from '@/ui/theme/responsive';
import { Label, SectionTitle } from '@/ui/typography';
import { usePlanQuestions } from '../usePlanQuestions';
import {
  billingLineOf,
  buttonLabelOf,
  hasCard,
  isRunningOut,
  pillStatusOf,
  renewalLabelOf,
} from './planTexts';
import { SubscriptionStatusPill } from './SubscriptionStatusPill';

/** How the member's plan stands, what it brings and which card pays it. */
export function SubscriptionSettings({ navigation }: ScreenProps<HomeRoutes, 'UniversalSettings'>) {
  const cash = useCash();
  const { currentPlan: plan } = cash;
  const { availableCards } = usePaymentMethods();
  const { confirmCardChange } = usePlanQuestions(cash);
  const { openModal } = useModal();
  const billingError = plan?.billingSchedule.billingError;
  const isRunning = plan !== undefined && !plan.isCancelled;
  const buttonLabel = buttonLabelOf(plan);

  async function manage() {
    await startHeartbeat();
    const own = store.getState().cash.activeSubscriptionLevel;
    await cash.refresh().catch(() => {});
    // Those of the last time, when they can't be had now.
    const onSale = store.getState().cash.subscriptionLevels;
    const level = onSale.find(({ id }) => id === own?.id);
    // The member may have left meanwhile.
    if (navigation.isFocused()) openModal('ManageSubscription', { level });
  }

  return (
    <DarkScreen>
      <ScrollingSafeArea contentContainerStyle={styles.page}>
        <Touchable
          accessibilityRole="button"
          accessibilityLabel="Close membership screen"
          onPress={() => navigation.goBack()}
          style={styles.header}
        >
          <CrossIcon width={CROSS} height={CROSS} style={styles.cross} />
        </Touchable>
        <View style={styles.status}>
          <BrandedPassShield />
          <SubscriptionStatusPill
            status={pillStatusOf(plan)}
            renewalLabel={renewalLabelOf(plan)}
            isTrialActive={plan?.trialActive}
          />
        </View>
        <Seperator height={10} color={darkTheme.midnightDark} mv={26} />
        <View style={styles.content}>
          <SectionTitle accessibilityRole="header" mb={14}>
            {plan?.isValid ? 'Your Membership Benefits' : 'Membership Benefits'}
          </SectionTitle>
          <PassMemberBenefits creditBackPercent={plan?.creditBackPercentLabel} />
          <Seperator style={styles.rule} />
          <SectionTitle accessibilityRole="header">Billing Details</SectionTitle>
          <Label mt={9} {...(isRunningOut(plan) ? { color: 'yellow' } : { opacity: 0.6 })}>
            {billingLineOf(plan)}
          </Label>
          {isRunning && (hasCard(plan) || billingError !== undefined) && (
            <>
              <CardSelector
                hideNativePay
                allowEmptyValue
                value={availableCards.find(({ id }) => id === plan.stripeSourceId)}
                onChange={(card) => card && confirmCardChange(card)}
                style={styles.card}
              />
              {billingError ? <ErrorAnchor>{billingError}</ErrorAnchor> : null}
            </>
          )}
          <TermsNote />
          {buttonLabel && (
            <Button
              label={buttonLabel}
              color={darkTheme.tileAction}
              onPress={manage}
              style={styles.manage}
              textStyle={styles.manageLabel}
            />
          )}
        </View>
      </ScrollingSafeArea>
    </DarkScreen>
  );
}

const CROSS = ResponsiveSize(16);

const styles = StyleSheet.create({
  page: { paddingBottom: 200 },
  header: { paddingVertical: 20, paddingHorizontal: spacing.screenPadding },
  cross: { marginLeft: 'auto', marginRight: 8 },
  // It reaches into the header, whose presses it lets through.
  status: { alignItems: 'center', marginTop: -20, paddingHorizontal: 8, pointerEvents: 'none' },
  content: { paddingHorizontal: spacing.screenPadding },
  rule: { marginTop: 20, marginBottom: 26 },
  card: { marginTop: spacing.screenPadding },
  manage: {
    minHeight: 64,
    marginTop: spacing.screenPadding + 4,
    borderWidth: 1,
    borderColor: darkTheme.borderColor,
  },
  manageLabel: {
    color: darkTheme.fontColor,
    fontFamily: fonts.medium,
    fontSize: ResponsiveSize(16),
  },
});
