import type { SurveyQuestion, SurveyResponse } from '../surveyQuery';

export type Scale = SurveyQuestion['scale'];

const USUAL_START = 10;

export const withinScale = (value: number, [minimum, maximum]: Scale) =>
  Math.min(maximum, Math.max(minimum, Math.round(value)));

export function startValue(
  question: Pick<SurveyQuestion, 'default' | 'scale'>,
  stored?: SurveyResponse,
) {
  const answered = Number.parseFloat(String(stored?.selections[0]));
  const start = Number.isNaN(answered) ? (question.default ?? USUAL_START) : answered;
  return withinScale(start, question.scale);
}

/** The value on the arc straight above a touch, which is given in radii to the right of the centre. */
export function valueAbove(offset: number, scale: Scale) {
  const [minimum, maximum] = scale;
  const share = 1 - Math.acos(Math.min(1, Math.max(-1, offset))) / Math.PI;
  return withinScale(minimum + (maximum - minimum) * share, scale);
}

/** How much of the arc the value fills, from 0 to 1. */
export const shareOf = (value: number, [minimum, maximum]: Scale) =>
  (value - minimum) / (maximum - minimum);
