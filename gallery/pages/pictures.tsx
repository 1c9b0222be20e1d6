/*
 * Draws the logo, illustrations, check marks, shields and notification pictures on one page.
 * Pictures itself only reads the theme and passes its colours and type to those that take them.
 * The two parts that react to a press are components of their own, CheckMarks and TouchedPicture,
 * so their state changes without rendering the whole page again.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import AnimatedCheckmark from '@/illustrations/AnimatedCheckmark';
import { AppIllustration } from '@/illustrations/App';
import { AppVerifiedIllustration } from '@/illustrations/AppVerifiedIllustration';
import { BrandedPassShield, PassShield, SavingsShield } from '@/illustrations/BrandedPassShield';
import { CardIllustration } from '@/illustrations/Card';
import CheckmarkIcon, { CirceCheckIcon, LineCheckmarkIcon } from '@/illustrations/Checkmark';
import { DiningIllustration } from '@/illustrations/Dining';
import { LocationIllustration } from '@/illustrations/Location';
import LocationInWaiterHand from '@/illustrations/LocationInWaiterHand';
import NotificationReplicaAndroid from '@/illustrations/NotificationReplicaAndroid';
import NotificationReplicaApple from '@/illustrations/NotificationReplicaApple';
import { OrderIllustration } from '@/illustrations/Order';
import { OTPIllustration } from '@/illustrations/OTPIllustration';
import TrackOrderNotificationReplica from '@/illustrations/TrackOrderNotificationReplica';
import { NotificationPicture } from '@/shell/permissions/NotificationPicture';
import { NetworkWarning } from '@/ui/alert/OfflineHelp';
import { Button } from '@/ui/buttons/Button';
import { Image } from '@/ui/Image';
import { AppLogo } from '@/ui/icons';
import { useTheme } from '@/ui/theme';
import { RewardsStarIllustration } from '@/ui/tiles/RewardsStar';
import { Caption, Section } from '../frame';

/**
 * Several pictures are drawn more than once with different props, to compare their variants: the
 * card with its own fill and with green, and the shield as subscribed, unsubscribed, small and
 * large. The two shields with test ids differ only in the subscribed flag.
 */
export function Pictures() {
  // Type is handed on to the illustrations that are drawn differently by theme, while tileColor
  // fills the ground behind the two cards.
  const { type, green, tileColor } = useTheme();
  return (
    <>
      <Section title="Logo">
        <AppLogo width={140} height={80} />
        <Caption text="On a dark picture" />
        <View style={styles.dark}>
          <AppLogo theme="dark" width={140} height={80} />
        </View>
      </Section>
      <Section title="Illustrations">
        <LocationIllustration />
        <OrderIllustration />
        <View style={[styles.row, styles.tile, { backgroundColor: tileColor }]}>
          <CardIllustration width={160} />
          <CardIllustration width={160} fill={green} />
        </View>
        <DiningIllustration type={type} width={336} height={240} />
        <AppIllustration type={type} />
        <OTPIllustration />
        <AppVerifiedIllustration />
        <LocationInWaiterHand />
        <RewardsStarIllustration />
        <NetworkWarning />
      </Section>
      <Section title="Check marks">
        <CheckMarks />
      </Section>
      <Section title="Membership">
        <View style={styles.row}>
          <PassShield testID="gold shield" />
          <PassShield testID="grey shield" subscribed={false} />
          <SavingsShield />
          <PassShield width={16} height={20} />
          <PassShield width={70} height={70} />
        </View>
        <BrandedPassShield />
      </Section>
      <Section title="What the phone will ask">
        <NotificationReplicaAndroid />
        <NotificationReplicaApple />
        <TrackOrderNotificationReplica />
        <TouchedPicture />
      </Section>
      <Section title="The card of the balance">
        <Image source={require('@/assets/images/universal/header.jpg')} style={styles.header} />
      </Section>
    </>
  );
}

/**
 * Three still marks stand beside an animated one, and the button plays the animation again.
 */
function CheckMarks() {
  const { green, white, fontColor } = useTheme();
  // Serves as the key of the animated mark. A new key makes React unmount the old mark and mount a
  // new one, so going from 0 to 1 starts the animation from its beginning. Without the key, a
  // press would only render the same finished mark again.
  const [round, setRound] = useState(0);
  return (
    <>
      <View style={styles.row}>
        <CheckmarkIcon />
        <LineCheckmarkIcon fill={fontColor} />
        <CirceCheckIcon fill={green} stroke={white} />
        <AnimatedCheckmark
          key={round}
          testID="animated check mark"
          width={54}
          height={54}
          fill={green}
          stroke={white}
        />
      </View>
      <Button label="Play again" onPress={() => setRound(round + 1)} />
    </>
  );
}

/**
 * Shows beside the picture how many touches have reached it, which makes it visible that its
 * handler runs.
 */
function TouchedPicture() {
  // Counts on press in, so a touch is counted when the finger goes down, even if it's then dragged
  // away. The updater form keeps touches that follow quickly from being lost between two renders.
  const [touches, setTouches] = useState(0);
  return (
    <View testID="touched picture" style={styles.own}>
      <NotificationPicture onPressIn={() => setTouches((before) => before + 1)} />
      <Caption text={`Touches: ${touches}`} />
    </View>
  );
}

/**
 * The dark ground is a fixed colour and not taken from the theme, since it has to stay dark behind
 * the dark logo in a light theme too. Aligning to the start keeps dark and own as wide as their
 * content instead of stretching them across the section.
 */
const styles = StyleSheet.create({
  dark: { alignSelf: 'flex-start', padding: 16, backgroundColor: '#201923' },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 16 },
  tile: { justifyContent: 'center', borderRadius: 16 },
  own: { alignSelf: 'flex-start' },
  header: { width: '100%', height: 146 },
});
