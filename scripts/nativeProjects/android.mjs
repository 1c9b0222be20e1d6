import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { mergeManifests, readManifests } from './androidManifests.mjs';
import { demand, exactly } from './faults.mjs';

/** All that the app may ask for. Add one only together with the feature that needs it. */
const permissions = [
  'ACCESS_COARSE_LOCATION',
  'ACCESS_FINE_LOCATION',
  'ACCESS_NETWORK_STATE',
  'ACCESS_WIFI_STATE',
  'CAMERA',
  'INTERNET',
  'POST_NOTIFICATIONS',
  'VIBRATE',
  'WAKE_LOCK',
  'WRITE_EXTERNAL_STORAGE up to API level 28',
];

/** The map asks for them by name, and brings the app down when one is missing. */
const markerPictures = ['yellow_marker', 'visited_marker', 'selected_marker', 'selected_cluster'];

export async function androidFaults(project, edition) {
  const read = (path) => readFileSync(join(project, 'android/app', path), 'utf8');
  const manifests = await readManifests(project);
  const { entries, clashes } = mergeManifests(manifests);
  const all = (tag) => entries.filter((entry) => entry.tag === tag);
  const has = (tag, name) => all(tag).some((entry) => entry.name === name);
  const hearing = (tag, action) =>
    all(tag)
      .filter((entry) => valuesIn(entry['intent-filter'], 'action', 'name').includes(action))
      .map(({ name }) => name);

  const appBuild = read('build.gradle');
  const marketing = read('src/main/res/values/braze.xml');
  const settings = readFileSync(join(project, 'android/gradle.properties'), 'utf8');
  const build = readFileSync(join(project, 'android/build.gradle'), 'utf8');
  const classes = `src/main/java/${edition.id.replaceAll('.', '/')}`;
  const activity = all('activity').find(({ name }) => name.endsWith('.MainActivity'));
  const filters = activity['intent-filter'];
  const verified = filters.filter(({ $ }) => $?.['android:autoVerify'] === 'true');
  const queried = manifests[0].queries.flatMap(({ intent }) => intent ?? []);

  return [
    ...clashes,
    ...demand(
      !manifests.some(({ entries: [{ owner }] }) => owner === 'react-native-wifi-reborn'),
      'a library that only serves iPhones takes part, and can stop the build',
    ),
    ...exactly('the id', [appBuild.match(/applicationId '(.*)'/)?.[1]], [edition.id]),
    ...exactly('the permission', all('uses-permission').map(describePermission), permissions),
    ...demand(
      manifests[0].entries.some(
        ({ name, $ }) => name.endsWith('.AD_ID') && $['tools:node'] === 'remove',
      ),
      'the app may read the advertising id: what Gradle downloads asks for it',
    ),
    ...exactly('the scheme', valuesIn(filters, 'data', 'scheme'), [...edition.schemes, 'https']),
    ...exactly('the verified host', valuesIn(verified, 'data', 'host'), edition.hosts),
    ...exactly('the queried scheme', valuesIn(queried, 'data', 'scheme'), ['https', 'sms']),
    ...exactly('the orientation', [activity.$['android:screenOrientation']], ['portrait']),
    ...demand(
      activity.$['android:resizeableActivity'] === 'false' &&
        has('property', 'android.window.PROPERTY_COMPAT_ALLOW_RESTRICTED_RESIZABILITY'),
      'the window changes its size under pages that are laid out for the first one',
    ),
    // Every page makes room for the keyboard itself: the window must neither move nor hide it.
    ...exactly('the keyboard mode', [activity.$['android:windowSoftInputMode']], ['adjustResize']),
    ...exactly('the push service', hearing('service', 'com.google.firebase.MESSAGING_EVENT'), [
      'com.braze.push.BrazeFirebaseMessagingService',
    ]),
    ...exactly('the push receiver', hearing('receiver', 'com.google.android.c2dm.intent.RECEIVE'), [
      'io.invertase.firebase.messaging.ReactNativeFirebaseMessagingReceiver',
    ]),
    ...demand(
      marketing.includes('push_deep_links_automatically">true') &&
        !marketing.includes('delayed_initialization'),
      'a press on a marketing push opens nothing',
    ),
    ...demand(
      has('meta-data', 'com.google.android.geo.API_KEY'),
      'the map ends the app: it has no key',
    ),
    ...markerPictures.flatMap((name) =>
      demand(
        existsSync(join(project, `android/app/src/main/res/drawable-xxhdpi/${name}.png`)),
        `the map lacks the picture ${name}`,
      ),
    ),
    ...demand(has('meta-data', 'com.google.android.gms.wallet.api.enabled'), 'Google Pay is off'),
    // Expo tells the libraries only. The compiler follows by a line that Braze's plug-in adds.
    ...demand(
      settings.includes('android.kotlinVersion=') &&
        build.includes('kotlin-gradle-plugin:$kotlin_version'),
      'the compiler is of another Kotlin than the libraries',
    ),
    ...demand(!/sentry/i.test(appBuild), 'a release build stops: it has no token for Sentry'),
    ...demand(
      read(`${classes}/MainActivity.kt`).includes('isRepeated'),
      'a start from the recent apps follows the link of the start before',
    ),
    ...demand(
      read(`${classes}/MainApplication.kt`).includes('SendOnce()') &&
        existsSync(join(project, 'android/app/src/main/java/com/savora/network/SendOnce.java')),
      'the HTTP client may send a payment twice',
    ),
  ];
}

const valuesIn = (filters = [], tag, attribute) =>
  filters
    .flatMap((filter) => filter[tag] ?? [])
    .flatMap(({ $ }) => $[`android:${attribute}`] ?? []);

function describePermission({ name, $ }) {
  const limit = $['android:maxSdkVersion'];
  return name.replace('android.permission.', '') + (limit ? ` up to API level ${limit}` : '');
}
