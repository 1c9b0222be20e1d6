const AUTHORIZED = 2;

export function modules({ system }) {
  const allowed = async () => ({
    granted: true,
    ...(system === 'ios' && { ios: { status: AUTHORIZED } }),
  });
  return {
    ExpoNotificationPermissionsModule: {
      getPermissionsAsync: allowed,
      requestPermissionsAsync: allowed,
    },
    NotificationsServerRegistrationModule: { getRegistrationInfoAsync: async () => null },
    ExpoNotificationsEmitter: { getLastNotificationResponse: () => null },
    BrazeReactBridge: { getInitialPushPayload: (done) => done(null, null) },
  };
}
