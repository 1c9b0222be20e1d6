import { ScrollView, StyleSheet, Text } from 'react-native';
import { useTracking } from '@/core/events/tracking';
import type { HomeRoutes, ScreenProps } from '@/shell/routes';
import { ArrowBackButton } from '@/ui/buttons/BackButton';
import { useAppConfig } from '@/ui/enterprises/appConfig';
import { useEnterprisesCache } from '@/ui/enterprises/enterprisesCache';
import { Accordion, type FaqEntry } from '@/ui/layout/Accordion';
import { SafeAreaView } from '@/ui/layout/safeArea';
import type { ModalProps } from '@/ui/modals';
import { Modal } from '@/ui/modals/Modal';
import { useModalTitle } from '@/ui/modals/modalTitle';
import { fonts, spacing, useTheme } from '@/ui/theme';
import { ResponsiveSize } from '@/ui/theme/responsive';
import { useModalOpenTracking } from '@/ui/tracking';
import { BlockTitle } from '@/ui/typography';

declare module '@/ui/modals' {
  interface ModalParams {
    GiftingFAQ: object;
  }
}

const TITLE = 'Gifting FAQs';

const questions: FaqEntry[] = [
  {
    question: 'How do I gift someone my Savora credit?',
    answer: [
      '1. Open the Gifting tab, to the right of the yellow Pay button on the home screen.',
      '2. Tap Share your balance.',
      '3. Choose the balance you’d like to share and follow the prompts.',
    ],
  },
  {
    question: 'Can I print this gift code out, and give it to the recipient to use?',
    answer: [
      'Yes. You can print the recipient’s gift email, or request a print of the gift code. The recipient still needs the Savora app to use the credit.',
    ],
  },
  {
    question:
      'How do I claim a gift? NOTE: The Savora app is required to utilize gifts, and Savora credit.',
    answer: [
      '1. Open the Gifts tab, to the right of the yellow Pay button on the home screen.',
      '2. Enter your unique gift code and press Claim.',
    ],
  },
  {
    question: "How can I view gifts I've sent from my account?",
    answer: [
      'Tap the History button at the top right of the app, then Gifts. You’ll see the gifts you’ve sent and received, with their status, and you can send a gift code again from there.',
    ],
  },
  {
    question: 'How can I contact Savora for support?',
    answer: [<SupportAnswer key="support" />],
  },
];

export const GiftingFAQScreen = ({ navigation }: ScreenProps<HomeRoutes, 'GiftingFAQ'>) => (
  <SafeAreaView showSeperator={false}>
    <GiftingQuestions onBack={() => navigation.goBack()} />
  </SafeAreaView>
);

export function GiftingFAQModal(modal: ModalProps<'GiftingFAQ'>) {
  useModalTitle(TITLE);
  return (
    <Modal {...modal}>
      <GiftingQuestions onBack={() => modal.closeModal()} />
    </Modal>
  );
}

function GiftingQuestions({ onBack }: { onBack: () => void }) {
  const { backgroundColor, insets } = useTheme();
  const { log } = useTracking();
  useModalOpenTracking('visit_gifting_faq_screen');

  return (
    <ScrollView
      bounces={false}
      style={{ backgroundColor }}
      contentContainerStyle={{ paddingBottom: insets.bottom + 32 }}
    >
      <ArrowBackButton onPress={onBack} style={styles.back} />
      <BlockTitle accessibilityRole="header" mh={spacing.screenPadding}>
        {TITLE}
      </BlockTitle>
      <Accordion
        data={questions}
        showSeparator
        questionStyle={styles.question}
        answerStyle={styles.answer}
        seperatorStyle={styles.rule}
        topSeperatorStyle={styles.topRule}
        onToogleQuestion={({ question, active }) => {
          if (!active) log('expand_gifting_faq', { faq_title: question });
        }}
      />
    </ScrollView>
  );
}

function SupportAnswer() {
  const { knowledgeBase, email } = useAppConfig().links;
  const { domain } = useEnterprisesCache().data;
  const link = { color: useTheme().borderBlue };
  return (
    <Text>
      Visit{' '}
      <Text accessibilityRole="link" onPress={knowledgeBase.open} style={link}>
        {domain}
      </Text>{' '}
      to chat with our support team or send an email to{' '}
      <Text accessibilityRole="link" onPress={() => email.open().catch(() => {})} style={link}>
        {email.value}
      </Text>
    </Text>
  );
}

const styles = StyleSheet.create({
  back: { marginVertical: 8, marginLeft: spacing.screenPadding },
  question: { fontFamily: fonts.medium, fontSize: ResponsiveSize(16) },
  answer: { lineHeight: ResponsiveSize(20) },
  rule: { marginTop: 14, marginBottom: 22 },
  topRule: { marginTop: 24, marginBottom: 22, marginHorizontal: 0 },
});
