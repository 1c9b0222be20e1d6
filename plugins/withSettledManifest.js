// @ts-check
// Decides where the Android manifests of the libraries disagree, or ask for more than is needed.
const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins');

/** Firebase messaging declares these too, with other values. Unsettled, that stops the build. */
const notificationDefaults = {
  'com.google.firebase.messaging.default_notification_channel_id': 'android:value',
  'com.google.firebase.messaging.default_notification_color': 'android:resource',
};

/**
 * Android hands a push to one service only. That is Braze's, which shows the marketing pushes. The
 * app's own reach its code through Firebase messaging's broadcast receiver, which hears them all.
 */
const rivalPushServices = [
  'io.invertase.firebase.messaging.ReactNativeFirebaseMessagingService',
  'expo.modules.notifications.service.ExpoFirebaseMessagingService',
];

/** The image picker takes no photo without it up to Android 9, and doesn't need it later. */
const photoStorage = { name: 'android.permission.WRITE_EXTERNAL_STORAGE', lastApiLevel: '28' };

/** @type {import('expo/config-plugins').ConfigPlugin} */
module.exports = (config) =>
  withAndroidManifest(config, (project) => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(project.modResults);

    for (const [name, attribute] of Object.entries(notificationDefaults))
      amend(application['meta-data'], name, { 'tools:replace': attribute });

    application.service = [
      ...(application.service ?? []).filter(
        ({ $ }) => !rivalPushServices.includes($['android:name']),
      ),
      ...rivalPushServices.map((name) => ({ $: { 'android:name': name, 'tools:node': 'remove' } })),
    ];

    amend(project.modResults.manifest['uses-permission'], photoStorage.name, {
      'android:maxSdkVersion': photoStorage.lastApiLevel,
      'tools:replace': 'android:maxSdkVersion',
    });
    return project;
  });

/**
 * @param {{ $: { 'android:name': string } }[] | undefined} entries
 * @param {string} name
 * @param {Record<string, string>} attributes
 */
function amend(entries, name, attributes) {
  const entry = entries?.find(({ $ }) => $['android:name'] === name);
  if (!entry) throw new Error(`The Android manifest has no entry ${name} to amend.`);
  Object.assign(entry.$, attributes);
}
