import { LinearGradient } from 'expo-linear-gradient';
import { ScrollView, StyleSheet, View } from 'react-native';
import pouring from '@/assets/images/login/pouring.jpg';
import logo from '@/assets/images/savora.png';
import { type Money, useBalance } from '@/core/money';
import { NavigationRef } from '@/core/navigation';
import { universalLocationsLabel } from '@/domain/labels';
import { useFeature } from '@/store/features';
import { Button } from '@/ui/buttons/Button';
import { Image } from '@/ui/Image';
import { PinIcon } from '@/ui/icons';
import type { ModalProps } from '@/ui/modals';
import { Modal } from '@/ui/modals/Modal';
import { useModalTitle } from '@/ui/modals/modalTitle';
import { fonts, SCREEN_HEIGHT, SCREEN_WIDTH, useTheme } from '@/ui/theme';
import { ResponsiveSize } from '@/ui/theme/responsive';
import { BaseText, Label, SectionTitle } from '@/ui/typography';

declare module '@/ui/modals' {
  interface ModalParams {
    /** The gift that the member has just claimed. */
    UniversalOnboarding: { gift: { amount?: Money } };
  }
}

const GREY = '#9FA0B6';

/** Welcomes a member whose gift has landed in the cash balance. */
export function UniversalOnboardingModal({ gift, ...modal }: ModalProps<'UniversalOnboarding'>) {
  const { accentColor } = useTheme();
  const { discovery } = useFeature();
  const amount = useBalance(gift.amount ?? 0);
  const places = `${universalLocationsLabel()}+`;
  useModalTitle('Balance Added');

  function explore() {
    modal.closeModal();
    NavigationRef.current?.navigate('_Tabs', {
      screen: discovery.active ? 'Discovery' : 'Explore',
    });
  }

  return (
    <Modal {...modal} style={styles.sheet}>
      <Image source={pouring} style={styles.photo} />
      <BackgroundGradient />
      <ScrollView bounces={false} contentContainerStyle={styles.page}>
        <Image source={logo} contentFit="contain" style={styles.logo} />
        <Label center color="white" style={styles.sentence}>
          {`1 account, redeemable at ${places} amazing restaurants, bars and cafes`}
        </Label>
        <View style={[styles.bar, { backgroundColor: accentColor }]} />
        <BaseText color="white" style={styles.amount}>
          {amount}
        </BaseText>
        <SectionTitle accessibilityRole="header" color="white">
          Balance Added
        </SectionTitle>
        <View style={styles.locations}>
          <PinIcon width={13} height={17} fill={GREY} />
          <Label color={GREY}>{`${places} Locations`}</Label>
        </View>
        <View style={styles.rule} />
        {SCREEN_HEIGHT > 700 && (
          <Label center color="white" style={styles.sentence}>
            {`Get a bonus at ${places} venues including restaurants, cafés and nightclubs.`}
          </Label>
        )}
        <Button rounded label="Explore Locations" onPress={explore} style={styles.explore} />
      </ScrollView>
    </Modal>
  );
}

export const BackgroundGradient = () => (
  <LinearGradient
    colors={['rgb(41, 33, 45)', 'rgba(41, 33, 45, 0.9)', 'rgba(41, 33, 45, 0.2)']}
    start={{ x: 0.6, y: 0 }}
    end={{ x: 0.5, y: 1 }}
    style={StyleSheet.absoluteFill}
  />
);

const styles = StyleSheet.create({
  sheet: { backgroundColor: 'rgb(41, 33, 45)' },
  photo: { position: 'absolute', top: -50, bottom: 0, width: '100%' },
  page: { flexGrow: 1, alignItems: 'center', paddingTop: 0.08 * SCREEN_HEIGHT, paddingBottom: 64 },
  logo: { width: ResponsiveSize(240), height: ResponsiveSize(65) },
  sentence: { marginTop: 22, marginHorizontal: 40, lineHeight: ResponsiveSize(24) },
  bar: { width: 44, height: 5, marginVertical: 0.04 * SCREEN_HEIGHT, borderRadius: 3 },
  amount: { fontFamily: fonts.bold, fontSize: ResponsiveSize(48), lineHeight: ResponsiveSize(60) },
  locations: { flexDirection: 'row', alignItems: 'center', gap: 8, marginTop: 16 },
  rule: {
    width: SCREEN_WIDTH - 80,
    height: 1,
    marginTop: 0.04 * SCREEN_HEIGHT,
    backgroundColor: 'white',
    opacity: 0.4,
  },
  explore: { width: SCREEN_WIDTH - 80, minHeight: 56, marginTop: 32 },
});
