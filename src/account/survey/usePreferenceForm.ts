import { useMemo, useState } from 'react';
import { useRefState } from '@/core/hooks/useRefState';
import {
  type SurveyQuestion,
  type SurveyResponse,
  SurveyType,
  saveSurveyResponses,
} from './surveyQuery';

/** The list with these answers at its end, in place of any earlier ones to the same questions. */
const endingWith = (list: SurveyResponse[], answers: SurveyResponse[]) => [
  ...list.filter(({ slug }) => !answers.some((answer) => answer.slug === slug)),
  ...answers,
];

/** The list with the answer where the earlier one stood, else at its end. */
const replacing = (list: SurveyResponse[], answer: SurveyResponse) =>
  list.some(({ slug }) => slug === answer.slug)
    ? list.map((one) => (one.slug === answer.slug ? answer : one))
    : [...list, answer];

/**
 * The working copy of the member's answers, for as long as the survey screen is open. Its functions
 * stay the same, and each sees what the one before it has recorded.
 */
export function usePreferenceForm() {
  const [userResponses, setAnswers, answers] = useRefState<SurveyResponse[]>([]);
  const [, setSurveyQuestions, questions] = useRefState<SurveyQuestion[]>([]);
  const [touchedSlugs] = useState(() => new Set<string>());

  const operations = useMemo(() => {
    const getUserResponse = (slug: string) => answers.current.find((one) => one.slug === slug);

    function record(given: SurveyResponse[]) {
      for (const { slug } of given) touchedSlugs.add(slug);
      setAnswers(endingWith(answers.current, given));
    }

    return {
      setSurveyQuestions,
      /** Takes over the stored answers. They may arrive late: what the member has answered here stays. */
      setUserResponses(stored: SurveyResponse[]) {
        const touched = answers.current.filter(({ slug }) => touchedSlugs.has(slug));
        setAnswers(endingWith(stored, touched));
      },
      setUserResponse: (answer: SurveyResponse) => record([answer]),
      setMultipleUserResponse: record,
      getUserResponse,

      /** The answers to a question's sub-questions, by their slugs. */
      getMultipleUserResponses(slug: string): Record<string, SurveyResponse | undefined> {
        const question = questions.current.find((one) => one.slug === slug);
        const parts = question?.type === SurveyType.MULTIPLE ? question.questions : [];
        return Object.fromEntries(parts.map((part) => [part.slug, getUserResponse(part.slug)]));
      },

      // These three send the whole list, and record nothing.
      updateUserResponses: (answer: SurveyResponse, surveyId: number) =>
        saveSurveyResponses(surveyId, replacing(answers.current, answer)),
      updateMultipleUserResponses: (given: SurveyResponse[], surveyId: number) =>
        saveSurveyResponses(surveyId, endingWith(answers.current, given)),
      submitUserResponses: (surveyId: number) => saveSurveyResponses(surveyId, answers.current),
    };
  }, [answers, setAnswers, questions, setSurveyQuestions, touchedSlugs]);

  return { userResponses, ...operations };
}

export type PreferenceForm = ReturnType<typeof usePreferenceForm>;
