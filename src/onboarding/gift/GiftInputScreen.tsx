import { Keyboard, Pressable, StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import drizzle from '@/assets/images/login/drizzle.jpg';
import { useLatest } from '@/core/hooks/useLatest';
import { GIFT_CODE_MASK, typedCode } from '@/gifting/giftCode';
import { FormTextField } from '@/ui/fields/FormTextField';
import { AppLogo } from '@/ui/icons/AppLogo';
import { getLocalVideo } from '@/ui/localVideos';
import { useWhenActive } from '@/ui/pager/useWhenActive';
import { StatusBar } from '@/ui/StatusBar';
import { spacing, useTheme } from '@/ui/theme';
import type { OnboardingPageProps } from '../onboardingPages';
import { NextButton, PageFooter } from '../PageFooter';
import { GiftDescription, GiftHeading } from './giftText';
import { useCodeSubmit } from './useCodeSubmit';

const track = { id: 'gifting-video', poster: drizzle, source: getLocalVideo('drizzle') };

/** Asks a member who holds nothing yet for a code. */
export function GiftInputScreen(page: OnboardingPageProps<'GiftInput'>) {
  const { auth, allowToClaim, isActive, changeVideoTrack, keyboardHeight } = page;
  const { tileColor, insets } = useTheme();
  const { loading, onNext } = useCodeSubmit(page);
  const submit = useLatest(onNext);
  const lifted = useAnimatedStyle(() => ({ paddingBottom: keyboardHeight.get() }));
  useWhenActive(isActive, () => changeVideoTrack(track));

  function onReturn() {
    Keyboard.dismiss();
    setTimeout(() => submit.current(), 200);
  }

  return (
    <View style={styles.page}>
      {isActive && <StatusBar barStyle="light-content" />}
      <Pressable
        accessible={false}
        tabIndex={-1}
        onPress={Keyboard.dismiss}
        style={[styles.film, { marginTop: insets.top }]}
      >
        <AppLogo theme="dark" width={100} height={100} />
      </Pressable>
      <Animated.View style={[styles.panel, { backgroundColor: tileColor }, lifted]}>
        <View style={styles.form}>
          <GiftHeading>{`Welcome!\nHave a gift ${allowToClaim ? 'or offer ' : ''}code?`}</GiftHeading>
          <GiftDescription mb={20}>Enter it below or continue.</GiftDescription>
          <FormTextField
            testID="GiftCode"
            label={allowToClaim ? 'Gift or offer code (optional)' : 'Gift Code (optional)'}
            autoCapitalize="none"
            autoCorrect={false}
            returnKeyType="next"
            mask={allowToClaim ? undefined : GIFT_CODE_MASK}
            value={auth.giftCode.value}
            onChangeValue={(text) => auth.giftCode.onChangeValue(typedCode(text))}
            onSubmitEditing={onReturn}
          />
        </View>
        <PageFooter>
          <NextButton
            label={auth.giftCode.value ? 'Claim' : 'Skip'}
            loading={loading}
            onPress={onNext}
          />
        </PageFooter>
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'flex-end' },
  film: { flex: 1, paddingTop: 16, paddingLeft: 24, overflow: 'hidden', cursor: 'auto' },
  panel: { borderTopLeftRadius: 24, borderTopRightRadius: 24 },
  form: { paddingTop: 24, paddingBottom: 4, paddingHorizontal: spacing.screenPadding },
});
