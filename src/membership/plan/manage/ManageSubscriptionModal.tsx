import { ScrollView, StyleSheet } from 'react-native';
import { config } from '@/core/config';
import { CardSelector } from '@/funds/cards/CardSelector';
import type { SubscriptionLevel } from '@/store/records/cash';
import { Button } from '@/ui/buttons/Button';
import { HyperLink } from '@/ui/buttons/HyperLink';
import type { ModalProps } from '@/ui/modals';
import { Modal, ModalHeader } from '@/ui/modals/Modal';
import { Pager } from '@/ui/pager/Pager';
import type { PagerConfig, PagerHeaderProps } from '@/ui/pager/pagerTypes';
import { fonts, spacing, useTheme } from '@/ui/theme';
import { ResponsiveSize } from '@/ui/theme/responsive';
import { InfoText, Label } from '@/ui/typography';
import { usePlanQuestions } from '../usePlanQuestions';
import { SubscriptionLevelSelector } from './PlanSelector';
import { usePlanOutcomes } from './usePlanOutcomes';
import { usePlanPage } from './usePlanPage';

declare module '@/ui/modals' {
  interface ModalParams {
    /** Without a level the first one on sale is chosen. */
    ManageSubscription: { level?: SubscriptionLevel };
  }
}

type PageProps = { level?: SubscriptionLevel; closeModal: () => void };

const pages: PagerConfig<{ ManageSubscription: object }, PageProps> = {
  ManageSubscription: { title: 'Membership', component: ManageSubscriptionPage },
};

/** Where a member joins the plan, changes its level or its card, or cancels it. */
export const ManageSubscriptionModal = ({
  modalRef,
  onClose,
  ...page
}: ModalProps<'ManageSubscription'>) => (
  <Modal modalRef={modalRef} onClose={onClose}>
    <Pager config={pages} header={Header} pageProps={page} closePager={page.closeModal} />
  </Modal>
);

const Header = ({ title, closeModal }: PagerHeaderProps & PageProps) => (
  <ModalHeader title={title} closeModal={closeModal} />
);

export function ManageSubscriptionPage({ level, closeModal }: PageProps) {
  const { tileAction } = useTheme();
  const { cash, joinLabel, join, ...offers } = usePlanPage(level, usePlanOutcomes(closeModal));
  const { confirmCardChange, cancelMembership } = usePlanQuestions(cash, closeModal);
  const { levels, tier, paymentMethod } = cash;
  const isLocked = cash.isLocked || cash.loading;

  return (
    <ScrollView contentContainerStyle={styles.page}>
      {levels.length > 0 ? (
        <SubscriptionLevelSelector
          value={tier?.id}
          levels={levels}
          // The level on the page stays the one that is being charged.
          onChange={(chosen) => !isLocked && cash.setTier(chosen)}
        />
      ) : (
        <Label center color="secondaryTextColor" style={styles.nothing}>
          The plans can’t be loaded right now. Please try again later.
        </Label>
      )}
      <InfoText style={styles.terms}>
        {tier?.terms}
        {offers.joinNeeded && (
          <>
            {`\n\nBy clicking "${joinLabel}" you are agreeing to the `}
            <HyperLink label="Membership Terms" url={`${config.WEBSITE}/subscription-terms`} />
          </>
        )}
      </InfoText>
      {offers.cardPickerShown && (
        <CardSelector
          hideNativePay
          label="Membership Payment Method"
          value={paymentMethod}
          onChange={cash.setPaymentMethod}
          disabled={isLocked}
        />
      )}
      {offers.cancelOffered && (
        <Button
          label="Cancel Membership"
          color={tileAction}
          onPress={cancelMembership}
          style={styles.button}
          textStyle={styles.quietLabel}
        />
      )}
      {offers.joinNeeded && (
        <Button
          label={joinLabel}
          disabled={!paymentMethod || isLocked}
          onPress={join}
          style={styles.button}
        />
      )}
      {offers.cardChangeOffered && paymentMethod && (
        <Button
          label="Update Payment Method"
          disabled={isLocked}
          onPress={() => confirmCardChange(paymentMethod)}
          style={styles.button}
        />
      )}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { padding: spacing.screenPadding, paddingBottom: 200 },
  nothing: { margin: 48, lineHeight: 22 },
  terms: { marginVertical: spacing.screenPadding, lineHeight: ResponsiveSize(19) },
  button: { minHeight: 58, marginTop: spacing.screenPadding },
  quietLabel: { fontFamily: fonts.medium },
});
