// @ts-check
/**
 * Editions, permissions and native plug-ins: all that a phone build needs.
 * EDITION chooses the app that is built: "savora" (also when unset) or "tolvo".
 */
const editions = require('./src/platform/editions.json');

const { EDITION, GOOGLE_SERVICES_JSON, GOOGLE_SERVICES_PLIST, SENTRY_AUTH_TOKEN } = process.env;
const edition = EDITION === 'tolvo' ? editions.tolvo : editions.savora;

/** Only the native projects take in the Firebase files. A bundler would complain where there are none. */
const isBundling = ['export', 'start'].includes(process.argv[2] ?? '');

// The web app, and the brands' sub-sites beside it.
const webHosts = [edition.production, edition.staging].flatMap(({ domain }) => [
  `app.${domain}`,
  `*.${domain}`,
]);

const brandColor = '#F3B900';
const cameraPermission =
  'The camera scans the code on your bill, and takes pictures for your profile or a problem report.';

/**
 * Crash reports come without it too, only less readable. But without a token it stops a release build.
 *
 * @type {[string, object][]}
 */
const sourceMapUpload = SENTRY_AUTH_TOKEN
  ? [['@sentry/react-native/expo', { organization: 'savora', project: 'app' }]]
  : [];

/** @type {import('expo/config').ExpoConfig} */
module.exports = {
  name: edition.name,
  slug: edition.name.toLowerCase(),
  version: '1.0.0',
  scheme: edition.schemes,
  userInterfaceStyle: 'automatic',
  icon: './assets/icon.png',
  platforms: ['ios', 'android', 'web'],
  web: { bundler: 'metro', output: 'single' },
  orientation: 'portrait',
  ios: {
    bundleIdentifier: edition.id,
    buildNumber: '1',
    ...(!isBundling && {
      googleServicesFile: GOOGLE_SERVICES_PLIST || './GoogleService-Info.plist',
    }),
    associatedDomains: webHosts.map((host) => `applinks:${host}`),
    infoPlist: {
      // "portrait" alone allows upside down too.
      UISupportedInterfaceOrientations: ['UIInterfaceOrientationPortrait'],
      // Its screens say how the status bar is drawn. iOS 27 has dropped the other way.
      UIViewControllerBasedStatusBarAppearance: true,
      // A page inside the app offers to save its pictures. Without this text the system ends the app there.
      NSPhotoLibraryAddUsageDescription: 'Save a picture from a page among your photos.',
      // What the app may ask `canOpenURL` about; `manifestQueries` below says it for Android.
      LSApplicationQueriesSchemes: ['sms'],
    },
  },
  android: {
    package: edition.id,
    versionCode: 1,
    adaptiveIcon: { foregroundImage: './assets/adaptive-icon.png', backgroundColor: brandColor },
    ...(!isBundling && { googleServicesFile: GOOGLE_SERVICES_JSON || './google-services.json' }),
    intentFilters: [
      {
        action: 'VIEW',
        autoVerify: true,
        data: webHosts.map((host) => ({ scheme: 'https', host })),
        category: ['BROWSABLE', 'DEFAULT'],
      },
    ],
    // Libraries ask for these, for things that the app doesn't do with them.
    blockedPermissions: [
      'com.google.android.gms.permission.AD_ID',
      'android.permission.ACCESS_ADSERVICES_AD_ID',
      'android.permission.ACCESS_ADSERVICES_ATTRIBUTION',
      'android.permission.READ_EXTERNAL_STORAGE',
      'android.permission.RECEIVE_BOOT_COMPLETED',
      'android.permission.SYSTEM_ALERT_WINDOW',
      'android.permission.WRITE_SETTINGS',
    ],
  },
  plugins: [
    // The first of the list is the last to edit the manifest.
    './plugins/withSettledManifest',
    './plugins/withLastingWindow',
    [
      'expo-build-properties',
      {
        // Firebase asks for static frameworks. What includes React's headers can't be any.
        ios: {
          useFrameworks: 'static',
          forceStaticLinking: ['RNFBApp', 'RNFBAnalytics', 'RNFBMessaging', 'react-native-maps'],
          // The system ends an app that was built with Xcode 27 at its launch without.
          enableSceneSupport: true,
        },
        android: {
          // Google builds its libraries with 2.2 and 2.3 by now. React Native's own 2.1 reads none past 2.2.
          kotlinVersion: '2.2.21',
          manifestQueries: { intent: [{ action: 'VIEW', data: { scheme: 'sms' } }] },
        },
      },
    ],
    ['expo-splash-screen', { image: './assets/splash.png', backgroundColor: edition.splashColor }],
    [
      'expo-location',
      {
        locationWhenInUsePermission:
          'Your location shows you the restaurants around you and finds the one you pay at.',
        locationAlwaysPermission: false,
        locationAlwaysAndWhenInUsePermission: false,
        // The App Store refuses an app without it, since the library could read them.
        motionUsagePermission: `${edition.name} doesn’t read your movements.`,
      },
    ],
    ['expo-camera', { cameraPermission, microphonePermission: false, recordAudioAndroid: false }],
    [
      'expo-image-picker',
      {
        photosPermission: 'Choose a photo for your profile or to show us a problem.',
        cameraPermission,
        microphonePermission: false,
      },
    ],
    'expo-font',
    'expo-localization',
    [
      'expo-notifications',
      {
        icon: './assets/ic_default.png',
        color: brandColor,
        defaultChannel: 'default',
        enableBackgroundRemoteNotifications: true,
      },
    ],
    ['expo-secure-store', { faceIDPermission: false }],
    'expo-video',
    'expo-web-browser',
    // An iPhone draws the system's own map, which needs no key. Android's stays blank with a wrong one,
    // and ends the app without any.
    [
      'react-native-maps',
      { androidGoogleMapsApiKey: process.env.EXPO_PUBLIC_GOOGLE_MAPS_KEY || 'none' },
    ],
    ['./plugins/withMapMarkers', { folder: EDITION === 'tolvo' ? 'tolvo' : 'savora' }],
    './plugins/withSendOnce',
    './plugins/withoutSavedReplies',
    './plugins/withoutOldLinks',
    'react-native-wifi-reborn',
    // As Swift packages, Firebase refuses static frameworks.
    ['@react-native-firebase/app', { ios: { disableSPM: true } }],
    ['@react-native-firebase/analytics', { ios: { withoutAdIdSupport: true } }],
    ...sourceMapUpload,
    [
      '@stripe/stripe-react-native',
      { merchantIdentifier: edition.merchantId, enableGooglePay: true },
    ],
    [
      '@braze/expo-plugin',
      {
        // The plug-in warns that the app's code should give them. But the service would sleep until that
        // runs, and Android loses the link of a pressed push that starts the app.
        androidApiKey: process.env.EXPO_PUBLIC_BRAZE_ANDROID_KEY,
        iosApiKey: process.env.EXPO_PUBLIC_BRAZE_IOS_KEY,
        baseUrl: process.env.EXPO_PUBLIC_BRAZE_ENDPOINT,
        enableBrazeIosPush: true,
        iosForwardUniversalLinks: true,
        androidHandlePushDeepLinksAutomatically: true,
        // expo-notifications makes both from its icon and colour above.
        androidNotificationSmallIcon: '@drawable/notification_icon',
        androidNotificationAccentColor: '@color/notification_icon_color',
      },
    ],
  ],
};
