import { apiPath } from '@/core/api/apiPath';
import { SavoraAPI } from '@/core/api/SavoraAPI';
import { USUAL_STALE_TIME, usePersistedQuery } from '@/core/queryCache';
import { idOf, listOf, numberOf, oneOf, required, requiredListOf, textOf } from '@/core/wire';

export const SurveyType = {
  SINGLE_SELECT: 'single-select',
  MULTI_SELECT: 'multi-select',
  SLIDER: 'slider',
  RANK: 'rank',
  /** Has no answer of its own: each of its sub-questions has one. */
  MULTIPLE: 'multiple',
  SINGLE_BUTTON: 'single-button',
} as const;

export type SurveyType = (typeof SurveyType)[keyof typeof SurveyType];

export type QuestionRecord = {
  slug: string;
  title: string;
  label: string;
  type: string;
  options?: string[] | null;
  questions?: QuestionRecord[] | null;
  default?: number | null;
  scale?: number[] | null;
};

export type SurveyRecord = { id: number; questions: QuestionRecord[] };

/** GET /api/v5/current_user/surveys/ */
export type SurveyReply = { survey: SurveyRecord; responses: SurveyResponse[] };

/** PUT /api/v5/current_user/surveys/:id */
export type SurveyRequest = { response: SurveyResponse[] };

export type SurveyQuestion = {
  /** Names one question or sub-question in the whole survey. */
  slug: string;
  /** On the summary. */
  title: string;
  /** The heading of the question's page. */
  label: string;
  type: SurveyType;
  /** Each is a choice's label and its stored value at once. */
  options: string[];
  questions: SurveyQuestion[];
  /** Of a slider, in minutes. */
  default?: number;
  scale: [minimum: number, maximum: number];
};

export type SurveyResponse = {
  slug: string;
  /** Only passed on. */
  title?: string;
  /** The chosen options in their order, or a slider's one number. */
  selections: (string | number)[];
};

type SurveyData = {
  questions: SurveyQuestion[];
  surveyId: number;
  responses: SurveyResponse[];
};

const subQuestionTypes = [SurveyType.SINGLE_SELECT, SurveyType.MULTI_SELECT];

/** A question of a kind that has no page is left out. */
const questionOf =
  (types: SurveyType[]) =>
  (record: QuestionRecord): SurveyQuestion => ({
    slug: required(textOf(record.slug)),
    title: textOf(record.title) ?? '',
    label: textOf(record.label) ?? '',
    type: required(oneOf(record.type, types)),
    options: listOf(record.options, textOf),
    questions: listOf(record.questions, questionOf(subQuestionTypes)),
    default: numberOf(record.default),
    scale: scaleOf(record),
  });

function scaleOf({ scale }: QuestionRecord): SurveyQuestion['scale'] {
  const [minimum, maximum] = listOf(scale, numberOf);
  const isRange = minimum !== undefined && maximum !== undefined && minimum < maximum;
  return isRange ? [minimum, maximum] : [5, 60];
}

/** An answer goes back with every save, so it keeps the fields that the app doesn't know. */
const toResponse = (record: SurveyResponse): SurveyResponse => ({
  ...record,
  slug: required(textOf(record.slug)),
  selections: listOf(record.selections, (one) => (typeof one === 'number' ? one : textOf(one))),
});

export async function getSurveyQuestions(): Promise<SurveyData> {
  const { data } = await SavoraAPI().get<SurveyReply>('/api/v5/current_user/surveys/');
  return {
    questions: requiredListOf(data.survey.questions, questionOf(Object.values(SurveyType))),
    surveyId: idOf(data.survey.id),
    // Taken for "no answers", a missing list would have the next save erase the stored ones.
    responses: requiredListOf(data.responses, toResponse),
  };
}

/** Replaces all that the member has answered. */
export async function saveSurveyResponses(surveyId: number, response: SurveyResponse[]) {
  const body: SurveyRequest = { response };
  await SavoraAPI().put(apiPath`/api/v5/current_user/surveys/${surveyId}`, body);
}

const emptySurvey: SurveyData = { questions: [], surveyId: 0, responses: [] };

/** The survey and the member's stored answers, loaded again for each screen that opens. */
export function usePreferences() {
  const {
    data = emptySurvey,
    firstRead,
    update,
  } = usePersistedQuery('surveyQuestions', getSurveyQuestions, {
    refetchOnMount: 'always',
    staleTime: USUAL_STALE_TIME,
  });
  return {
    surveyQuestions: data.questions,
    surveyId: data.surveyId,
    userResponses: data.responses,
    totalQuestions: data.questions.length,
    responseValid: data.responses.length > 0,
    firstRead,
    updatePreferenceResponses: update,
  };
}

export type Preferences = ReturnType<typeof usePreferences>;
