import { StyleSheet, View } from 'react-native';
import { AppIllustration } from '@/illustrations/App';
import { AppVerifiedIllustration } from '@/illustrations/AppVerifiedIllustration';
import { LocationIllustration } from '@/illustrations/Location';
import LocationInWaiterHand from '@/illustrations/LocationInWaiterHand';
import NotificationReplicaAndroid from '@/illustrations/NotificationReplicaAndroid';
import NotificationReplicaApple from '@/illustrations/NotificationReplicaApple';
import { OTPIllustration } from '@/illustrations/OTPIllustration';
import TrackOrderNotificationReplica from '@/illustrations/TrackOrderNotificationReplica';
import { NetworkWarning } from '@/ui/alert/OfflineHelp';
import { Image } from '@/ui/Image';
import { AppLogo } from '@/ui/icons';
import { useTheme } from '@/ui/theme';
import { RewardsStarIllustration } from '@/ui/tiles/RewardsStar';
import { Caption, Section } from '../frame';

export function Pictures() {
  const { type } = useTheme();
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
        <AppIllustration type={type} />
        <OTPIllustration />
        <AppVerifiedIllustration />
        <LocationInWaiterHand />
        <RewardsStarIllustration />
        <NetworkWarning />
      </Section>
      <Section title="What the phone will ask">
        <NotificationReplicaAndroid />
        <NotificationReplicaApple />
        <TrackOrderNotificationReplica />
      </Section>
      <Section title="The card of the balance">
        <Image source={require('@/assets/images/universal/header.jpg')} style={styles.header} />
      </Section>
    </>
  );
}

const styles = StyleSheet.create({
  dark: { alignSelf: 'flex-start', padding: 16, backgroundColor: '#201923' },
  header: { width: '100%', height: 146 },
});
