import { ScrollView, StyleSheet } from 'react-native';
import { useTracking } from '@/core/events/tracking';
import { useReferralDetails } from '@/gifting/referrals/referralDetails';
import { Target } from '@/store/target';
import { useAppConfig } from '@/ui/enterprises/appConfig';
import { Accordion } from '@/ui/layout/Accordion';
import { ListItem } from '@/ui/layout/ListItem';
import { Seperator } from '@/ui/layout/separators';
import type { ModalProps } from '@/ui/modals';
import { Modal, ModalHeader } from '@/ui/modals/Modal';
import { spacing, useTheme } from '@/ui/theme';
import { referralQuestions } from './referralQuestions';

declare module '@/ui/modals' {
  interface ModalParams {
    ReferralFAQ: object;
  }
}

export function ReferralFAQModal(modal: ModalProps<'ReferralFAQ'>) {
  const { branding, links } = useAppConfig();
  const { tileAccent } = useTheme();
  const { log } = useTracking();
  const questions = referralQuestions({
    ...useReferralDetails(),
    appName: branding.appName,
    isTolvo: Target.current === 'tolvo',
  });

  return (
    <Modal {...modal} onOpen={() => log('visit_referral_faq_screen')}>
      <ModalHeader title="Referral FAQ" closeModal={modal.closeModal} />
      <ScrollView
        style={[styles.area, { backgroundColor: tileAccent }]}
        contentContainerStyle={styles.list}
      >
        <Accordion
          data={questions}
          onToogleQuestion={({ question }) => log('click_referral_faq', { faq_title: question })}
        />
        <Seperator mt={16} />
        <ListItem title="View Referral Terms" onPress={links.terms.open} />
      </ScrollView>
    </Modal>
  );
}

const styles = StyleSheet.create({
  area: { flex: 1, margin: 30, marginTop: spacing.screenPadding, borderRadius: 16 },
  list: { paddingTop: 4 },
});
