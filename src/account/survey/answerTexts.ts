import type { SurveyResponse } from './surveyQuery';

/** What the member has chosen. A single choice that was cleared is stored as one empty text. */
export const answerTexts = (answer?: SurveyResponse) =>
  (answer?.selections ?? []).map(String).filter((text) => text !== '');
