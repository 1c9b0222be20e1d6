/**
 * Editions, permissions and native plug-ins: all that a phone build needs.
 * EDITION chooses the app that is built: "savora" (also when unset) or "tolvo".
 */
const editions = {
  savora: { name: 'Savora', id: 'com.savora.app', scheme: ['savora'] },
  tolvo: { name: 'tolvo', id: 'com.tolvo.app', scheme: ['tolvo'] },
};

const edition = process.env.EDITION === 'tolvo' ? editions.tolvo : editions.savora;

/** @type {import('expo/config').ExpoConfig} */
module.exports = {
  name: edition.name,
  slug: edition.name.toLowerCase(),
  version: '1.0.0',
  scheme: edition.scheme,
  orientation: 'portrait',
  userInterfaceStyle: 'automatic',
  platforms: ['ios', 'android', 'web'],
  web: { bundler: 'metro', output: 'single' },
  ios: { bundleIdentifier: edition.id, buildNumber: '1' },
  android: { package: edition.id, versionCode: 1 },
  plugins: [],
};
