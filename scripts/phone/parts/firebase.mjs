const nothing = () => {};
const done = async () => null;

/** Its script asks a native module for the names of what it can do, so nothing may be left out. */
export const modules = ({ system }) => ({
  NativeRNFBTurboApp: {
    getConstants: () => ({
      NATIVE_FIREBASE_APPS: [{ appConfig: { name: '[DEFAULT]' }, options: {} }],
      FIREBASE_RAW_JSON: '{}',
    }),
    eventsNotifyReady: nothing,
    eventsAddListener: nothing,
    eventsRemoveListener: nothing,
  },
  NativeRNFBTurboMessaging: {
    getConstants: () => ({ isRegisteredForRemoteNotifications: true }),
    signalBackgroundMessageHandlerSet: nothing,
    completeNotificationProcessing: done,
    getToken: async () => 'phone-push-token',
    getAPNSToken: async () => (system === 'ios' ? 'apple-push-token' : null),
  },
  NativeRNFBTurboAnalytics: { logEvent: done, setUserId: done, setUserProperties: done },
});
