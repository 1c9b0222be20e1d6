import { StyleSheet, View } from 'react-native';
import { ArrowBackButton } from '@/ui/buttons/BackButton';
import type { PagerHeaderProps } from '@/ui/pager/pagerTypes';
import { spacing } from '@/ui/theme';
import { Heading, InfoText } from '@/ui/typography';
import type { SurveyScreen } from './surveyPages';

export function SurveyHeader(props: PagerHeaderProps & SurveyScreen) {
  const { title, pages, onBack, isEditPreferences, leaveSurvey } = props;
  const isSummary = pages.at(-1)?.pageKey === 'ConfirmSurvey';
  const showsStored = isSummary && isEditPreferences;
  return (
    <View>
      <View style={styles.bar}>
        {(!isSummary || isEditPreferences) && (
          <ArrowBackButton onPress={pages.length > 1 ? onBack : leaveSurvey} style={styles.back} />
        )}
        <Heading accessibilityRole="header">{showsStored ? 'Your preferences' : title}</Heading>
      </View>
      {showsStored && (
        <InfoText center color="secondaryTextColor" style={styles.purpose}>
          Help us make tailored suggestions for you based on your preferences
        </InfoText>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { height: 56, alignItems: 'center', justifyContent: 'center' },
  back: { position: 'absolute', top: 4, left: spacing.screenPadding },
  purpose: { paddingHorizontal: 48, paddingBottom: spacing.small, lineHeight: 19 },
});
