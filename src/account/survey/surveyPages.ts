import type { PagerPageProps } from '@/ui/pager/pagerTypes';
import type { Preferences, SurveyQuestion, SurveyType } from './surveyQuery';
import type { PreferenceForm } from './usePreferenceForm';

type QuestionEntry = {
  /** The question's place in the survey; the first when absent. */
  questionIndex?: number;
  /** Opened from the summary, to which it returns. */
  isFromConfirmation?: boolean;
};

/** A question is shown on the page of its kind. */
export type SurveyPages = { Intro: object; ConfirmSurvey: object } & Record<
  SurveyType,
  QuestionEntry
>;

/** What the screen hands to its header and to every page. */
export type SurveyScreen = {
  preference: Preferences;
  preferenceForm: PreferenceForm;
  isEditPreferences: boolean;
  onSurveyCompleted?: () => void;
  leaveSurvey: () => void;
};

export type SurveyPageProps = PagerPageProps<SurveyPages> & SurveyScreen;

export type QuestionPageProps = SurveyPageProps & QuestionEntry & { question: SurveyQuestion };
