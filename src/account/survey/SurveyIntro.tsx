import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import picture from '@/assets/images/survey-intro.webp';
import { Target } from '@/store/target';
import { LoadState } from '@/ui/feedback/LoadState';
import { Image } from '@/ui/Image';
import { FavoriteOutlinedIcon } from '@/ui/icons';
import { Heading, InfoText, Title } from '@/ui/typography';
import { SurveyFooter } from './SurveyFooter';
import { ChefHat, StarIcon } from './surveyIcons';
import type { SurveyPageProps } from './surveyPages';

export function SurveyIntro({ preference, goToPage }: SurveyPageProps) {
  const [first] = preference.surveyQuestions;
  const edition = Target.current === 'tolvo' ? 'tolvo' : 'Savora';
  const { firstRead } = preference;
  if (firstRead?.error || firstRead?.isPaused) return <LoadState query={firstRead} />;
  return (
    <>
      <ScrollView tabIndex={0} contentContainerStyle={styles.page}>
        <Image source={picture} contentFit="cover" style={styles.picture} />
        <Title center accessibilityRole="header" style={styles.title}>
          {`Get a more personalized ${edition} experience`}
        </Title>
        <ExperienceRow
          icon={<FavoriteOutlinedIcon />}
          title="Tailored to you"
          description="Let your personality and preferred dining experience shine"
        />
        <ExperienceRow
          icon={<ChefHat />}
          title="Less time searching"
          description="Having preferences saved means spending less time searching"
        />
        <ExperienceRow
          icon={<StarIcon />}
          title="Custom deals"
          description="Get personalized deals and promotions, made for you!"
        />
      </ScrollView>
      <SurveyFooter
        label="Get Started"
        disabled={!first}
        onPress={() => first && goToPage(first.type, { questionIndex: 0 })}
      />
    </>
  );
}

type ExperienceRowProps = { icon: ReactNode; title: string; description: string };

const ExperienceRow = ({ icon, title, description }: ExperienceRowProps) => (
  <View style={styles.row}>
    {icon}
    <View style={styles.words}>
      <Heading>{title}</Heading>
      <InfoText color="secondaryTextColor" style={styles.description}>
        {description}
      </InfoText>
    </View>
  </View>
);

const styles = StyleSheet.create({
  page: { gap: 28, paddingBottom: 28 },
  picture: { width: '100%', height: 200 },
  title: { marginVertical: 8, paddingHorizontal: 30, lineHeight: 30 },
  row: { flexDirection: 'row', gap: 18, paddingHorizontal: 36 },
  words: { flex: 1, gap: 6, paddingTop: 2 },
  description: { lineHeight: 19 },
});
