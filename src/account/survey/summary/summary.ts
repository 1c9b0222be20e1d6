import { answerTexts } from '../answerTexts';
import { type SurveyQuestion, type SurveyResponse, SurveyType } from '../surveyQuery';

export const CHIP_QUESTION_SLUGS = ['favorite-cuisines', 'favorite-drinks', 'favorite-qualities'];

export const NOT_ANSWERED = 'Not answered';

export type SummaryEntry = {
  question: SurveyQuestion;
  answer?: SurveyResponse;
  /** Where it is asked: a sub-question on its parent's page. */
  page: { type: SurveyType; questionIndex: number };
};

/** The survey as the summary lists it: tiles of chips first, then a row for each other question. */
export function summarize(questions: SurveyQuestion[], answers: SurveyResponse[]) {
  const tiles: SummaryEntry[] = [];
  const rows: SummaryEntry[] = [];
  questions.forEach((asked, questionIndex) => {
    const entryOf = (question: SurveyQuestion) => ({
      question,
      answer: answers.find(({ slug }) => slug === question.slug),
      page: { type: asked.type, questionIndex },
    });
    if (CHIP_QUESTION_SLUGS.includes(asked.slug)) tiles.push(entryOf(asked));
    else if (asked.type === SurveyType.MULTIPLE) rows.push(...asked.questions.map(entryOf));
    else rows.push(entryOf(asked));
  });
  return { tiles: tiles.filter(({ answer }) => answer), rows };
}

export function answerLabel({ question, answer }: SummaryEntry) {
  const [first] = answerTexts(answer);
  if (!first) return NOT_ANSWERED;
  return question.title === 'Distance' ? `${first} min` : first;
}

const LETTER_WIDTH = 10;
const CHIP_PADDING = 24;

/** The first of the chips, as many as are likely to fit on two lines of this width. */
export function fittingChips(texts: string[], lineWidth: number) {
  let total = 0;
  return texts.filter((text) => {
    total += LETTER_WIDTH * text.length + CHIP_PADDING;
    return total < 2 * lineWidth;
  });
}
