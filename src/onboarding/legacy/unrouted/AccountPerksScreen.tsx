import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import pouring from '@/assets/images/login/pouring.jpg';
import { config } from '@/core/config';
import { getLoginVideo } from '@/core/images';
import type { OnboardingPageProps } from '@/onboarding/onboardingPages';
import { NextButton } from '@/onboarding/PageFooter';
import { TickIcon } from '@/ui/icons';
import { useTheme } from '@/ui/theme';
import { Heading } from '@/ui/typography';
import { ButtonRow, IntroDescription, IntroHeading } from './introParts';

const perks = [
  'Up to 30% in Bonus Dining Credit',
  'Exclusive Event Access',
  'Priority Reservations',
  'And More!',
];

export function AccountPerksScreen({
  auth,
  goToNext,
  changeVideoTrack,
}: OnboardingPageProps<'AccountPerks'>) {
  const { insets, midnightLight } = useTheme();
  useEffect(() => {
    const source = getLoginVideo(`${config.CLOUDINARY_ID}/app_login/pouring.mp4`);
    changeVideoTrack({ id: 'pouring-video', poster: pouring, source });
  }, [changeVideoTrack]);

  return (
    <>
      <View style={[styles.content, { marginTop: insets.top }]}>
        <IntroHeading>{'Enjoy\nperks\non perks.'}</IntroHeading>
        <IntroDescription>Savora guests get more from their favorite restaurants.</IntroDescription>
        {perks.map((perk) => (
          <View key={perk} style={styles.perk}>
            <TickIcon fill={midnightLight} outerRingFill="#FFFF" />
            <Heading>{perk}</Heading>
          </View>
        ))}
      </View>
      <ButtonRow>
        <NextButton disabled={auth.giftCode.invalid} onPress={goToNext} />
      </ButtonRow>
    </>
  );
}

const styles = StyleSheet.create({
  content: { flex: 1, paddingTop: 40, paddingHorizontal: 24 },
  perk: { flexDirection: 'row', alignItems: 'center', gap: 12, marginBottom: 14 },
});
