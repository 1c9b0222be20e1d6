/*
 * Shows one list of questions and answers in two frames: a full screen with a closing header, and
 * a modal. Both use the same title and the same inner list, so a change to an answer shows in both
 * places. The answers are built by a plain function that puts the current number of locations into
 * the texts.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { universalLocationsLabel } from '@/domain/labels';
import type { HomeRoutes, ScreenProps } from '@/shell/routes';
import { Accordion, type FaqEntry } from '@/ui/layout/Accordion';
import { ClosingHeader } from '@/ui/layout/ClosingHeader';
import { SafeAreaView } from '@/ui/layout/safeArea';
import type { ModalProps } from '@/ui/modals';
import { Modal, ModalHeader } from '@/ui/modals/Modal';
import { spacing, useTheme } from '@/ui/theme';

/**
 * Merges the modal's name into the app-wide parameter map, which is what lets ModalProps accept it
 * as a type argument below. The modal is singular, UniversalFAQ, while the route is plural,
 * UniversalFAQs.
 */
declare module '@/ui/modals' {
  interface ModalParams {
    UniversalFAQ: object;
  }
}

const TITLE = 'Savora Pass FAQs';

/**
 * Synchronous despite its name. The list is built anew on each call, so the location label is read
 * then and not once when the module loads.
 */
export function fetchFAQs(): FaqEntry[] {
  // The plus sign is added here, so the label must come without one: a label of "900" reads "At
  // 900+ restaurants".
  const places = `${universalLocationsLabel()}+`;
  return [
    {
      question: 'Where can I use my Savora Pass?',
      answer: [
        `At ${places} restaurants, bars, coffee shops, bakeries and nightclubs nationwide. You’ll find the full list on the Explore tab.`,
      ],
    },
    {
      question: 'How do I pay my bill with it?',
      answer: [
        'Tell your server that you’re paying with Savora, open the app, tap "Pay", select the venue and follow the steps to close your check. Your Pass covers all food and beverage. It can’t pay the gratuity, which goes to your card on file.',
      ],
    },
    {
      question: 'What if my balance doesn’t cover the bill?',
      answer: ['Your balance is used first, and the rest is charged to your card on file.'],
    },
    {
      question: 'How is the Pass different from a house account?',
      answer: [
        `The Pass is a flexible dining account that you can use at ${places} places nationwide. A house account works at one restaurant or restaurant group only.`,
      ],
    },
    {
      question: 'Does my balance expire?',
      answer: ['The amount that you paid never expires. Your bonus is valid for three years.'],
    },
  ];
}

export const UniversalFAQs = ({ navigation }: ScreenProps<HomeRoutes, 'UniversalFAQs'>) => (
  <SafeAreaView color={useTheme().tileColor} showSeperator={false}>
    <ClosingHeader title={TITLE} onPress={() => navigation.goBack()} style={styles.header} />
    <Questions />
  </SafeAreaView>
);

export const UniversalFAQModal = (modal: ModalProps<'UniversalFAQ'>) => (
  <Modal {...modal}>
    <ModalHeader title={TITLE} closeModal={modal.closeModal} style={styles.modalHeader} />
    <Questions />
  </Modal>
);

/**
 * The theme is read here and not in the two frames, so the tinted panel follows the theme in both.
 * The scroll view fills what the header leaves, and its rounded background stays in place while
 * the entries move inside it.
 */
const Questions = () => (
  <ScrollView
    style={[styles.questions, { backgroundColor: useTheme().tileAccent }]}
    contentContainerStyle={styles.list}
  >
    <Accordion data={fetchFAQs()} questionStyle={styles.question} />
  </ScrollView>
);

const styles = StyleSheet.create({
  header: { paddingTop: 40, paddingBottom: 30, paddingLeft: 30, paddingRight: 50 },
  modalHeader: { marginBottom: spacing.screenPadding },
  questions: { flex: 1, marginHorizontal: 30, marginBottom: 15, borderRadius: 16 },
  list: { paddingTop: 4, paddingBottom: spacing.screenPadding },
  question: { paddingVertical: 4 },
});
