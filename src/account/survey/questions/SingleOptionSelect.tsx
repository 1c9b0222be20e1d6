/*
 * Lets the member pick one option from a selector and hands the frame separate store and send
 * steps. Unlike a page that spreads both steps unaltered, it puts a condition before storing.
 */
import { answerTexts } from '../answerTexts';
import { asOptions, OptionsSelector } from '../OptionsSelector';
import type { QuestionPageProps } from '../surveyPages';
import { answering, QuestionFrame } from './QuestionFrame';
import { useWorkingAnswer } from './useWorkingAnswer';

export function SingleOptionSelect(page: QuestionPageProps) {
  const { question, preferenceForm, isActive, isEditPreferences } = page;
  const { answer, change, isChanged } = useWorkingAnswer(
    isActive,
    () => answerTexts(preferenceForm.getUserResponse(question.slug))[0] ?? '',
  );
  const steps = answering(page, [answer]);

  // With an empty answer outside editing nothing is stored here, so what the form held stays as it
  // was.
  function store() {
    // A clearing that is sent must be in the form too, or the next save would undo it.
    if (answer || isEditPreferences) steps.store();
  }

  return (
    <QuestionFrame page={page} isChanged={isChanged} store={store} send={steps.send}>
      <OptionsSelector
        options={asOptions(question.options)}
        selectedOption={answer}
        onSelectOption={change}
      />
    </QuestionFrame>
  );
}
