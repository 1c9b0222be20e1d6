import { StyleSheet, View } from 'react-native';
import { answerTexts } from '../answerTexts';
import { asOptions, OptionsSelector } from '../OptionsSelector';
import type { QuestionPageProps } from '../surveyPages';
import { type SurveyQuestion, SurveyType } from '../surveyQuery';
import { QuestionFrame } from './QuestionFrame';
import { useWorkingAnswer } from './useWorkingAnswer';

export function MultipleQuestions(page: QuestionPageProps) {
  const { question, preferenceForm, isActive } = page;
  const { answer, change, isChanged } = useWorkingAnswer(isActive, () =>
    preferenceForm.getMultipleUserResponses(question.slug),
  );
  const given = Object.values(answer).filter((entry) => entry !== undefined);

  return (
    <QuestionFrame
      page={page}
      isChanged={isChanged}
      store={() => preferenceForm.setMultipleUserResponse(given)}
      send={(surveyId) => preferenceForm.updateMultipleUserResponses(given, surveyId)}
    >
      <View style={styles.groups}>
        {question.questions.map((part) => (
          <SubQuestion
            key={part.slug}
            question={part}
            chosen={answerTexts(answer[part.slug])}
            onChoose={(selections) =>
              change({ ...answer, [part.slug]: { slug: part.slug, selections } })
            }
          />
        ))}
      </View>
    </QuestionFrame>
  );
}

type SubQuestionProps = {
  question: SurveyQuestion;
  chosen: string[];
  onChoose: (selections: string[]) => void;
};

function SubQuestion({ question, chosen, onChoose }: SubQuestionProps) {
  const group = { title: question.label, options: asOptions(question.options) };
  return question.type === SurveyType.MULTI_SELECT ? (
    <OptionsSelector {...group} isMultiSelect selectedOptions={chosen} onSelectOptions={onChoose} />
  ) : (
    <OptionsSelector
      {...group}
      selectedOption={chosen[0]}
      onSelectOption={(text) => onChoose(text ? [text] : [])}
    />
  );
}

const styles = StyleSheet.create({ groups: { gap: 32 } });
