/*
 * Answers a question with a number set on a dial.
 */
import type { QuestionPageProps } from '../surveyPages';
import { Dial } from './Dial';
import { startValue } from './dialValue';
import { answering, QuestionFrame } from './QuestionFrame';
import { useWorkingAnswer } from './useWorkingAnswer';

export function SliderContainer(page: QuestionPageProps) {
  const { question, preferenceForm, isActive } = page;
  // The start value needs no change call, so isChanged is false until the dial moves. On a scale
  // of 5 to 60, a stored 90 starts at 60.
  const { answer, change, isChanged } = useWorkingAnswer(isActive, () =>
    startValue(question, preferenceForm.getUserResponse(question.slug)),
  );
  return (
    <QuestionFrame page={page} isChanged={isChanged} {...answering(page, [answer])}>
      <Dial label={question.label} value={answer} scale={question.scale} onChange={change} />
    </QuestionFrame>
  );
}
