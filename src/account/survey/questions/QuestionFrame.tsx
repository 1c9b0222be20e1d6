import { type ReactNode, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { useAlert } from '@/ui/alert/useAlert';
import { ScrollView } from '@/ui/layout/safeArea';
import { useWhenActive } from '@/ui/pager/useWhenActive';
import { ResponsiveSize } from '@/ui/theme/responsive';
import { BlockTitle } from '@/ui/typography';
import { SurveyFooter } from '../SurveyFooter';
import type { QuestionPageProps } from '../surveyPages';
import { Stepper } from './Stepper';

type QuestionFrameProps = {
  page: QuestionPageProps;
  isChanged: boolean;
  disabled?: boolean;
  /** Puts the page's answer into the form. */
  store: () => void;
  /** Saves it at once, for a member who edits stored answers. */
  send: (surveyId: number) => Promise<void>;
  children: ReactNode;
};

/** What all kinds of question share: the progress, the prompt and the way on. */
export function QuestionFrame(props: QuestionFrameProps) {
  const { page, isChanged, disabled, store, send, children } = props;
  const { question, questionIndex = 0, preference, isEditPreferences } = page;
  const { withError } = useAlert();

  const isOnTop = useRef(false);
  useWhenActive(page.isActive, () => {
    isOnTop.current = true;
    return () => {
      isOnTop.current = false;
    };
  });

  function moveOn() {
    const next = preference.surveyQuestions[questionIndex + 1];
    if (page.isFromConfirmation) page.goBack();
    else if (next) page.goToPage(next.type, { questionIndex: questionIndex + 1 });
    else page.goToPage('ConfirmSurvey');
  }

  async function finish() {
    store();
    if (isEditPreferences) await send(preference.surveyId).catch((failure) => withError(failure));
    // The member may have gone back during the save, and on to another question.
    if (isOnTop.current) moveOn();
  }

  return (
    <>
      {!isEditPreferences && (
        <Stepper step={questionIndex + 1} totalSteps={preference.totalQuestions} />
      )}
      <ScrollView contentContainerStyle={styles.body}>
        <BlockTitle center accessibilityRole="header" style={styles.prompt}>
          {question.label}
        </BlockTitle>
        {children}
      </ScrollView>
      {(!isEditPreferences || isChanged) && (
        <SurveyFooter isEditPreferences={isEditPreferences} disabled={disabled} onPress={finish} />
      )}
    </>
  );
}

/** The steps of a page that gives one answer to its own question. */
export const answering = (
  { preferenceForm, question: { slug, title } }: QuestionPageProps,
  selections: (string | number)[],
) => ({
  store: () => preferenceForm.setUserResponse({ slug, title, selections }),
  send: (surveyId: number) => preferenceForm.updateUserResponses({ slug, selections }, surveyId),
});

const styles = StyleSheet.create({
  body: { paddingBottom: 32 },
  prompt: { marginTop: 30, marginBottom: 36, marginHorizontal: 60, lineHeight: ResponsiveSize(30) },
});
