import { type ComponentType, useLayoutEffect, useRef } from 'react';
import type { HomeRoutes, ScreenProps } from '@/shell/routes';
import { SafeAreaView } from '@/ui/layout/safeArea';
import { Pager } from '@/ui/pager/Pager';
import type { PagerConfig, PagerControls } from '@/ui/pager/pagerTypes';
import { MultiOptionSelect } from './questions/MultiOptionSelect';
import { MultipleQuestions } from './questions/MultipleQuestions';
import { RankSelector } from './questions/RankSelector';
import { SingleButtonSelector } from './questions/SingleButtonSelector';
import { SingleOptionSelect } from './questions/SingleOptionSelect';
import { SliderContainer } from './questions/SliderContainer';
import { SurveyHeader } from './SurveyHeader';
import { SurveyIntro } from './SurveyIntro';
import { ConfirmSurvey } from './summary/ConfirmSurvey';
import type { QuestionPageProps, SurveyPages, SurveyScreen } from './surveyPages';
import { usePreferences } from './surveyQuery';
import { usePreferenceForm } from './usePreferenceForm';

const title = 'Preference Survey';

const questionPage = (Page: ComponentType<QuestionPageProps>) => ({
  title,
  component(page: Omit<QuestionPageProps, 'question'>) {
    // A newer survey may arrive while a page of the saved one is open.
    const question = page.preference.surveyQuestions[page.questionIndex ?? 0];
    return question && <Page key={question.slug} {...page} question={question} />;
  },
});

const config: PagerConfig<SurveyPages, SurveyScreen> = {
  Intro: { title, component: SurveyIntro },
  ConfirmSurvey: { title: 'Confirm your preferences', component: ConfirmSurvey },
  'single-select': questionPage(SingleOptionSelect),
  'multi-select': questionPage(MultiOptionSelect),
  slider: questionPage(SliderContainer),
  rank: questionPage(RankSelector),
  multiple: questionPage(MultipleQuestions),
  'single-button': questionPage(SingleButtonSelector),
};

/** Asks how the member likes to dine: all questions in turn at first, later one at a time. */
export function DinePreferences({ navigation, route }: ScreenProps<HomeRoutes, 'DinePreferences'>) {
  const { isEditPreferences: opensAnswers = false, onSurveyCompleted } = route.params ?? {};
  const preference = usePreferences();
  // Who opens their answers before the first read may turn out to have none.
  const isEditPreferences = opensAnswers && (preference.responseValid || !!preference.firstRead);
  const preferenceForm = usePreferenceForm();
  const pager = useRef<PagerControls<SurveyPages>>(null);

  const { surveyQuestions, userResponses } = preference;
  const { setSurveyQuestions, setUserResponses } = preferenceForm;
  useLayoutEffect(() => {
    setSurveyQuestions(surveyQuestions);
    setUserResponses(userResponses);
  }, [surveyQuestions, userResponses, setSurveyQuestions, setUserResponses]);

  /** On the first page the phone's own "back" is left to the navigator. */
  function goBackOnePage() {
    if (!pager.current?.canGoBack()) return false;
    pager.current.goBack();
    return true;
  }

  return (
    <SafeAreaView showSeperator={false}>
      <Pager
        key={isEditPreferences ? 'answers' : 'survey'}
        config={config}
        pages={[isEditPreferences ? 'ConfirmSurvey' : 'Intro']}
        pageProps={{
          preference,
          preferenceForm,
          isEditPreferences,
          onSurveyCompleted,
          leaveSurvey: () => navigation.isFocused() && navigation.goBack(),
        }}
        header={SurveyHeader}
        controlRef={pager}
        backHandler={goBackOnePage}
        disableGestures
        disableAnimations
      />
    </SafeAreaView>
  );
}
