/*
 * Shows a question's options as a column of radio buttons, at most one of them chosen. The working
 * answer is one string, with '' for no choice. A press goes through change, which redraws the
 * buttons and marks the page as changed. Nothing here writes to the form: the frame gets the steps
 * for that from answering.
 */
import { StyleSheet, View } from 'react-native';
import { pressedBySpace } from '@/ui/keyPresses';
import { Touchable } from '@/ui/Touchable';
import { useTheme } from '@/ui/theme';
import { Heading } from '@/ui/typography';
import { answerTexts } from '../answerTexts';
import { chosenLook, plainLook } from '../choiceLook';
import type { QuestionPageProps } from '../surveyPages';
import { answering, QuestionFrame } from './QuestionFrame';
import { useWorkingAnswer } from './useWorkingAnswer';

export function SingleButtonSelector(page: QuestionPageProps) {
  const { question, preferenceForm, isActive } = page;
  const theme = useTheme();
  // Only the first stored text counts. The fallback to '' keeps the answer a string, which the
  // disabled check relies on.
  const { answer, change, isChanged } = useWorkingAnswer(
    isActive,
    () => answerTexts(preferenceForm.getUserResponse(question.slug))[0] ?? '',
  );

  return (
    <QuestionFrame
      page={page}
      isChanged={isChanged}
      disabled={!answer}
      {...answering(page, [answer])}
    >
      <View role="radiogroup" aria-label={question.label} style={styles.buttons}>
        {question.options.map((option) => {
          const isChosen = option === answer;
          const look = isChosen ? chosenLook(theme.yellow) : plainLook(theme);
          // Pressing the chosen button takes the choice back: the answer becomes '' and the frame
          // is disabled. Touch and the space key share this function, so they can't drift apart.
          const press = () => change(isChosen ? '' : option);
          return (
            <Touchable
              key={option}
              accessibilityRole="radio"
              aria-checked={isChosen}
              onPress={press}
              {...pressedBySpace(press)}
              style={[styles.button, look.box]}
            >
              <Heading center numberOfLines={2} style={look.label}>
                {option}
              </Heading>
            </Touchable>
          );
        })}
      </View>
    </QuestionFrame>
  );
}

const styles = StyleSheet.create({
  buttons: { gap: 10, paddingHorizontal: 30 },
  button: { justifyContent: 'center', height: 68, paddingHorizontal: 16, borderRadius: 10 },
});
