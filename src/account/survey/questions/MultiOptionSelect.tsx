import { useModal } from '@/ui/modals/useModal';
import { answerTexts } from '../answerTexts';
import { asOptions, OptionsSelector } from '../OptionsSelector';
import type { QuestionPageProps } from '../surveyPages';
import { answering, QuestionFrame } from './QuestionFrame';
import { shownOptions } from './shownOptions';
import { useWorkingAnswer } from './useWorkingAnswer';

export function MultiOptionSelect(page: QuestionPageProps) {
  const { question, preferenceForm, isActive } = page;
  const { slug } = question;
  const { openModal } = useModal();
  const { answer, change, isChanged } = useWorkingAnswer(isActive, () => {
    const stored = answerTexts(preferenceForm.getUserResponse(slug));
    // A chip that was asked for stays on the page when it is no longer chosen.
    return { selections: stored, askedFor: stored };
  });
  const { selections } = answer;
  const { shown, more, offersMore } = shownOptions(question.options, answer.askedFor);

  const onOptionsAdded = (added: string[]) =>
    change((before) => ({
      selections: [...new Set([...before.selections, ...added])],
      askedFor: [...before.askedFor, ...added],
    }));

  return (
    <QuestionFrame
      page={page}
      isChanged={isChanged}
      store={() => preferenceForm.setUserResponse({ slug, selections })}
      send={answering(page, selections).send}
    >
      <OptionsSelector
        isMultiSelect
        options={asOptions(shown)}
        selectedOptions={selections}
        onSelectOptions={(chosen) => change({ ...answer, selections: chosen })}
        isMore={offersMore}
        onSelectMore={() =>
          openModal('CustomCuisine', { slug, options: asOptions(more), onOptionsAdded })
        }
      />
    </QuestionFrame>
  );
}
