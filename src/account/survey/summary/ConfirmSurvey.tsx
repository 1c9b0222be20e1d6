/*
 * Lists the form's answers as tiles and rows, and submits them on Confirm. The entries come from
 * summarize, which pairs the questions with the working copy, so answers not yet sent show here
 * too. When editing, there is no Confirm button, and the rows keep clear of the bottom inset
 * themselves.
 */
import { Fragment } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useAlert } from '@/ui/alert/useAlert';
import { LoadState } from '@/ui/feedback/LoadState';
import { Seperator } from '@/ui/layout/separators';
import { spacing, useTheme } from '@/ui/theme';
import { Heading, InfoText } from '@/ui/typography';
import { SurveyFooter } from '../SurveyFooter';
import type { SurveyPageProps } from '../surveyPages';
import { AnswerRow } from './AnswerRow';
import { ChipTile } from './ChipTile';
import { type SummaryEntry, summarize } from './summary';

/** All answers at a glance. Each leads back to its question. */
export function ConfirmSurvey(props: SurveyPageProps) {
  const { preference, preferenceForm, isEditPreferences, onSurveyCompleted, leaveSurvey } = props;
  const { insets } = useTheme();
  const { withError } = useAlert();
  const { tiles, rows } = summarize(preference.surveyQuestions, preferenceForm.userResponses);

  // For a sub-question, type and index are those of its parent, whose page asks it. The flag tells
  // that page it was opened from here.
  const reopen = ({ page: { type, questionIndex } }: SummaryEntry) =>
    props.goToPage(type, { questionIndex, isFromConfirmation: true });

  async function confirm() {
    // The whole list is sent, not just what has changed. The steps after it run only once the save
    // has succeeded.
    try {
      await preferenceForm.submitUserResponses(preference.surveyId);
    } catch (failure) {
      // The summary stays with all its answers, for another press.
      withError(failure);
      // Without this return a failed save would still report the survey as completed and leave the
      // screen.
      return;
    }
    onSurveyCompleted?.();
    leaveSurvey();
  }

  // The survey may still be the empty one with id 0, so Confirm is not offered yet. This check
  // comes after the hooks, which must run in the same order on every render.
  if (preference.firstRead) return <LoadState query={preference.firstRead} />;
  return (
    <>
      <ScrollView contentContainerStyle={styles.page}>
        {tiles.map((entry) => (
          <ChipTile key={entry.question.slug} entry={entry} onPress={() => reopen(entry)} />
        ))}
        <View style={isEditPreferences && { marginBottom: insets.bottom }}>
          <Heading accessibilityRole="header">Your Preferences</Heading>
          <InfoText color="secondaryTextColor" style={styles.purpose}>
            Additional interests to improve your dining experience.
          </InfoText>
          {rows.map((entry, index) => (
            <Fragment key={entry.question.slug}>
              {index > 0 && <Seperator />}
              <AnswerRow entry={entry} onPress={() => reopen(entry)} />
            </Fragment>
          ))}
        </View>
      </ScrollView>
      {!isEditPreferences && <SurveyFooter label="Confirm" onPress={confirm} />}
    </>
  );
}

const styles = StyleSheet.create({
  page: { gap: 24, padding: spacing.screenPadding },
  purpose: { marginVertical: spacing.tiny, lineHeight: 19 },
});
