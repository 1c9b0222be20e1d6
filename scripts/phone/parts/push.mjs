const AUTHORIZED = 2;

export function modules({ system, notifications }) {
  const isIOS = system === 'ios';
  const allowed = async () => ({
    granted: true,
    ...(isIOS && { ios: { status: AUTHORIZED } }),
  });

  return {
    ExpoNotificationPermissionsModule: {
      getPermissionsAsync: allowed,
      requestPermissionsAsync: allowed,
    },
    ExpoNotificationChannelManager: {
      setNotificationChannelAsync: async (id, channel) => (isIOS ? null : { id, ...channel }),
    },
    ExpoNotificationScheduler: {
      async scheduleNotificationAsync(_id, { title }) {
        notifications.push(title);
      },
    },
    NotificationsServerRegistrationModule: { getRegistrationInfoAsync: async () => null },
    ExpoNotificationsEmitter: { getLastNotificationResponse: () => null },
    BrazeReactBridge: { getInitialPushPayload: (done) => done(null, null) },
  };
}

/** What the system and Firebase's own code do with a message while the app is in the background. */
export function receivePush({ system, notifications, call, emit }, message) {
  if (message.notification) notifications.push(message.notification.title);
  if (system === 'ios') emit('rnfb_messaging_message_received_background', message);
  else
    call('AppRegistry').startHeadlessTask(1, 'ReactNativeFirebaseMessagingHeadlessTask', message);
}
