// @ts-check
/**
 * Editions, permissions and native plug-ins: all that a phone build needs.
 * EDITION chooses the app that is built: "savora" (also when unset) or "tolvo".
 */
const editions = {
  savora: { name: 'Savora', id: 'com.savora.app', scheme: 'savora', color: '#201923' },
  tolvo: { name: 'tolvo', id: 'com.tolvo.app', scheme: 'tolvo', color: '#FFFFFF' },
};

const edition = process.env.EDITION === 'tolvo' ? editions.tolvo : editions.savora;
const webHosts = ['app.savora.example', 'savora.example'];

/** @type {import('expo/config').ExpoConfig} */
module.exports = {
  name: edition.name,
  slug: edition.name.toLowerCase(),
  version: '1.0.0',
  scheme: edition.scheme,
  orientation: 'portrait',
  userInterfaceStyle: 'automatic',
  icon: './assets/icon.png',
  platforms: ['ios', 'android', 'web'],
  web: { bundler: 'metro', output: 'single' },
  ios: {
    bundleIdentifier: edition.id,
    buildNumber: '1',
    googleServicesFile: process.env.GOOGLE_SERVICES_PLIST,
    associatedDomains: webHosts.map((host) => `applinks:${host}`),
  },
  android: {
    package: edition.id,
    versionCode: 1,
    adaptiveIcon: { foregroundImage: './assets/adaptive-icon.png', backgroundColor: '#F3B900' },
    googleServicesFile: process.env.GOOGLE_SERVICES_JSON,
    intentFilters: [
      {
        action: 'VIEW',
        autoVerify: true,
        data: webHosts.map((host) => ({ scheme: 'https', host })),
        category: ['BROWSABLE', 'DEFAULT'],
      },
    ],
  },
  plugins: [
    // Firebase asks for static frameworks.
    ['expo-build-properties', { ios: { useFrameworks: 'static' } }],
    ['expo-splash-screen', { image: './assets/splash.png', backgroundColor: edition.color }],
    [
      'expo-location',
      {
        locationWhenInUsePermission:
          'Your location shows you the restaurants around you and finds the one you pay at.',
      },
    ],
    'expo-font',
    'expo-localization',
    [
      'expo-notifications',
      {
        icon: './assets/ic_default.png',
        color: '#F3B900',
        defaultChannel: 'default',
        enableBackgroundRemoteNotifications: true,
      },
    ],
    'expo-secure-store',
    'expo-video',
    'expo-web-browser',
    'react-native-wifi-reborn',
    '@react-native-firebase/app',
    ['@sentry/react-native/expo', { organization: 'savora', project: 'app' }],
    [
      '@stripe/stripe-react-native',
      { merchantIdentifier: `merchant.${edition.id}`, enableGooglePay: true },
    ],
    ['@braze/expo-plugin', {}],
  ],
};
