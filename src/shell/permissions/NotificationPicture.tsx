import type { TouchableOpacityProps } from 'react-native';
import NotificationReplicaAndroid from '@/illustrations/NotificationReplicaAndroid';
import NotificationReplicaApple from '@/illustrations/NotificationReplicaApple';
import { device } from '@/platform/system/device';
import { Touchable } from '@/ui/Touchable';

/** What the system is about to ask. Its drawn buttons invite a press, so the whole picture takes one. */
export const NotificationPicture = (
  press: Pick<TouchableOpacityProps, 'onPress' | 'onPressIn'>,
) => (
  <Touchable accessible={false} focusable={false} {...press}>
    {device.platformName === 'android' ? (
      <NotificationReplicaAndroid />
    ) : (
      <NotificationReplicaApple />
    )}
  </Touchable>
);
