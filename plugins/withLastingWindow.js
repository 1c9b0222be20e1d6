// @ts-check
// The pages are laid out for the window that the app starts with. So Android keeps it, also when the phone
// is unfolded, and shows the app upright on a tablet. Android 16 does that only for who asks, and Android 17
// for nobody who is built for it: by then the pages have to follow their window.
const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins');

const property = {
  'android:name': 'android.window.PROPERTY_COMPAT_ALLOW_RESTRICTED_RESIZABILITY',
  'android:value': 'true',
};

/** @type {import('expo/config-plugins').ConfigPlugin} */
module.exports = (config) =>
  withAndroidManifest(config, (project) => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(project.modResults);
    const activity = AndroidConfig.Manifest.getMainActivityOrThrow(project.modResults);
    Object.assign(application, { property: [{ $: property }] });
    Object.assign(activity.$, { 'android:resizeableActivity': 'false' });
    return project;
  });
