import { useFocusEffect } from '@react-navigation/native';
import { type RefObject, useCallback, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { colors } from '@/core/colors';
import { config } from '@/core/config';
import CheckmarkIcon from '@/illustrations/Checkmark';
import { useKeyboardHeight } from '@/platform/display/keyboard';
import { useNavigation } from '@/shell/useNavigation';
import { Target } from '@/store/target';
import { useAlert } from '@/ui/alert/useAlert';
import { StickyBackButton } from '@/ui/buttons/BackButton';
import { Button } from '@/ui/buttons/Button';
import { useBranding } from '@/ui/enterprises/appConfig';
import { FormTextField } from '@/ui/fields/FormTextField';
import { Image } from '@/ui/Image';
import { Touchable } from '@/ui/Touchable';
import { fonts, SCREEN_HEIGHT, SCREEN_WIDTH, spacing, useTheme } from '@/ui/theme';
import { InfoText, Label } from '@/ui/typography';
import { openWebBrowser } from '@/ui/web/webLinks';
import { BackgroundGradient, IntroHeading } from './introParts';
import { type RestaurantReferral, referRestaurant } from './restaurantReferral';

const REWARD = '$1,000';

const editionWords = () =>
  Target.current === 'tolvo'
    ? { referrers: 'Tolvo diners', reward: 'reward' }
    : { referrers: 'Savora diners', reward: 'bonus' };

const blank: RestaurantReferral = { restaurant_name: '', website: '', notes: '' };

/** A member introduces a restaurant to the network. */
export function PartnerRecommendScreen() {
  const { backgroundColor, tileAccent, insets } = useTheme();
  const { appName } = useBranding();
  const navigation = useNavigation();
  const { alert, withError } = useAlert();
  const [isFormContent, setFormContent] = useState(false);
  const [referral, setReferral] = useState(blank);
  const scroller = useRef<ScrollView>(null);
  const keyboardHeight = useKeyboardHeight();
  const aboveKeyboard = useAnimatedStyle(() => ({ paddingBottom: -keyboardHeight.get() }));

  useFocusEffect(useCallback(() => () => setFormContent(false), []));

  async function submitForm() {
    try {
      await referRestaurant(referral);
    } catch (failure) {
      return withError(failure);
    }
    // A member who has left meanwhile stays where they are.
    if (navigation.isFocused()) navigation.goBack();
    setReferral(blank);
    alert(
      "Thank you, we'll reach out!",
      `If this is a new restaurant and ends up signing with ${appName}, you'll get a ${editionWords().reward}!`,
      {
        icon: <CheckmarkIcon width={90} height={90} fill={colors.green} stroke="white" />,
        actions: [{ text: 'Done', style: 'normal' }],
      },
    );
  }

  const ground = { backgroundColor: isFormContent ? backgroundColor : tileAccent };
  return (
    <Animated.View style={[styles.screen, ground, aboveKeyboard]}>
      <StickyBackButton
        onPress={() => (isFormContent ? setFormContent(false) : navigation.goBack())}
        style={styles.back}
      />
      <ScrollView
        // Each view starts at its top.
        key={isFormContent ? 'form' : 'intro'}
        ref={scroller}
        bounces={false}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[styles.content, { paddingBottom: insets.bottom }]}
      >
        {isFormContent ? (
          <Form {...{ referral, scroller }} onChange={setReferral} onSubmit={submitForm} />
        ) : (
          <Intro onStart={() => setFormContent(true)} />
        )}
      </ScrollView>
    </Animated.View>
  );
}

function Intro({ onStart }: { onStart: () => void }) {
  const { appName } = useBranding();
  return (
    <View style={styles.intro}>
      <View style={styles.picture}>
        <Image
          source={require('@/assets/images/referrals/restaurant-header.jpg')}
          style={StyleSheet.absoluteFill}
        />
        <BackgroundGradient solidFrom={0.8} />
      </View>
      <InfoText center color="accentColor" mb={8} style={styles.bold}>
        REFER A RESTAURANT
      </InfoText>
      <IntroHeading>Get up to {REWARD}</IntroHeading>
      <Label center style={styles.paragraph}>
        {`${appName} was founded by restaurateurs, for restaurateurs.  We’re always looking to partner with amazing operators to help them grow with financial and marketing solutions.\n\n`}
        {`Facilitate a personal introduction to a restaurant owner or decision-maker and get up to ${REWARD} in Savora credit when they join ${appName}!`}
      </Label>
      <Button rounded label="Refer a restaurant" onPress={onStart} style={styles.action} />
      <Touchable
        accessibilityRole="button"
        onPress={() => openWebBrowser(config.PARTNER_SITE ?? '')}
        style={styles.link}
      >
        <Label style={styles.underlined}>Learn More</Label>
      </Touchable>
    </View>
  );
}

type FormProps = {
  referral: RestaurantReferral;
  scroller: RefObject<ScrollView | null>;
  onChange: (referral: RestaurantReferral) => void;
  onSubmit: () => Promise<unknown>;
};

function Form({ referral, scroller, onChange, onSubmit }: FormProps) {
  const { appName } = useBranding();
  const fieldOf = (name: keyof RestaurantReferral) => ({
    value: referral[name],
    onChangeValue: (text: string) => onChange({ ...referral, [name]: text }),
  });
  return (
    <View style={styles.form}>
      <View>
        <IntroHeading>Tell us a little more</IntroHeading>
        <Label center style={styles.paragraph}>
          {`${appName} exists to help restaurants succeed. Connect us with restaurant operators from restaurants you know and love.`}
        </Label>
      </View>
      <Label mt={16} style={styles.bold}>
        Restaurant Information
      </Label>
      <FormTextField label="Restaurant Name" {...fieldOf('restaurant_name')} />
      <FormTextField
        label="Restaurant Website"
        autoCapitalize="none"
        autoCorrect={false}
        keyboardType="url"
        {...fieldOf('website')}
      />
      <Label mt={16} style={styles.bold}>
        Tell us about your connection
      </Label>
      <InfoText color="secondaryTextColor" mt={-4} style={styles.note}>
        {`We’re only taking referrals from ${editionWords().referrers} that can facilitate a personal introduction to a restaurant owner or decision maker.`}
      </InfoText>
      <FormTextField
        placeholder="Describe your connection to the restaurant..."
        accessibilityLabel="Describe your connection to the restaurant"
        multiline
        largeField
        autoScrollRef={scroller}
        style={styles.notes}
        {...fieldOf('notes')}
      />
      <Button
        rounded
        label="Submit"
        disabled={Object.values(referral).includes('')}
        onPress={onSubmit}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, overflow: 'hidden' },
  back: { zIndex: 1 },
  content: { flexGrow: 1 },
  intro: {
    flexGrow: 1,
    justifyContent: 'flex-end',
    paddingTop: 200,
    paddingBottom: SCREEN_HEIGHT * 0.1 - 16,
    paddingHorizontal: 24,
    overflow: 'hidden',
  },
  picture: { position: 'absolute', top: 0, left: -10, width: SCREEN_WIDTH + 20, aspectRatio: 0.74 },
  bold: { fontFamily: fonts.bold },
  paragraph: { lineHeight: 23 },
  action: { marginTop: 28 },
  link: { alignSelf: 'center', marginTop: 4, padding: 16 },
  underlined: { textDecorationLine: 'underline' },
  form: { gap: spacing.small, padding: spacing.screenPadding, paddingTop: 120 },
  note: { lineHeight: 19 },
  notes: { minHeight: 130 },
});
