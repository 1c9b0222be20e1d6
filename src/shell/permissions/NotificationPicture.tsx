import { Pressable, type PressableProps } from 'react-native';
import NotificationReplicaAndroid from '@/illustrations/NotificationReplicaAndroid';
import NotificationReplicaApple from '@/illustrations/NotificationReplicaApple';
import { device } from '@/platform/device';

/** What the system is about to ask. Its drawn buttons invite a press, so the whole picture takes one. */
export const NotificationPicture = (press: Pick<PressableProps, 'onPress' | 'onPressIn'>) => (
  <Pressable accessible={false} tabIndex={-1} {...press}>
    {device.platformName === 'android' ? (
      <NotificationReplicaAndroid />
    ) : (
      <NotificationReplicaApple />
    )}
  </Pressable>
);
