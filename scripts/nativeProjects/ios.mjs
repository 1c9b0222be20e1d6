import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import plist from '@expo/plist';
import { root } from '../tools.mjs';
import { demand, exactly } from './faults.mjs';

const { dependencies } = JSON.parse(readFileSync(`${root}package.json`, 'utf8'));

/** All that the app may ask for. Add one only together with the feature or the library that needs it. */
const permissions = [
  'NSCameraUsageDescription',
  'NSLocationWhenInUseUsageDescription',
  'NSMotionUsageDescription',
  'NSPhotoLibraryAddUsageDescription',
  'NSPhotoLibraryUsageDescription',
];
const capabilities = [
  'aps-environment',
  'com.apple.developer.associated-domains',
  'com.apple.developer.in-app-payments',
  'com.apple.developer.networking.HotspotConfiguration',
  'com.apple.developer.networking.wifi-info',
];

export function iosFaults(project, { name, id, merchantId, schemes, hosts }) {
  const read = (path) => readFileSync(join(project, 'ios', path), 'utf8');
  const info = plist.default.parse(read(`${name}/Info.plist`));
  const entitlements = plist.default.parse(read(`${name}/${name}.entitlements`));
  const entitled = (key) => entitlements[`com.apple.developer.${key}`] ?? [];
  const asked = Object.keys(info).filter((key) => key.endsWith('UsageDescription'));
  const registered = info.CFBundleURLTypes.flatMap((type) => type.CFBundleURLSchemes);
  const xcodeProject = read(`${name}.xcodeproj/project.pbxproj`);
  const ids = xcodeProject.match(/(?<=BUNDLE_IDENTIFIER = "?)[\w.]+/g);
  const appDelegate = read(`${name}/AppDelegate.swift`);
  const sceneDelegates =
    info.UIApplicationSceneManifest?.UISceneConfigurations.UIWindowSceneSessionRoleApplication ??
    [];

  return [
    ...podFaults(read('Podfile'), JSON.parse(read('Podfile.properties.json'))),
    ...exactly('the id', ids, [id]),
    ...exactly('the permission', asked, permissions),
    ...asked.flatMap((key) =>
      demand(!info[key].includes('$(PRODUCT_NAME)'), `${key} has a library's text, not its own`),
    ),
    ...exactly('the capability', Object.keys(entitlements), capabilities),
    ...exactly('the background mode', info.UIBackgroundModes ?? [], ['remote-notification']),
    // Expo registers the id as a scheme too.
    ...exactly('the scheme', registered, [...schemes, id]),
    ...exactly(
      'the host',
      entitled('associated-domains'),
      hosts.map((host) => `applinks:${host}`),
    ),
    ...exactly('the queried scheme', info.LSApplicationQueriesSchemes ?? [], ['sms']),
    ...exactly('the merchant', entitled('in-app-payments'), [merchantId]),
    ...exactly('the orientation', info.UISupportedInterfaceOrientations, [
      'UIInterfaceOrientationPortrait',
    ]),
    ...demand(
      info.Braze?.UseBrazePush && info.Braze.ApiKey && info.Braze.Endpoint,
      'marketing pushes are not handled',
    ),
    ...demand(
      sceneDelegates.some((scene) => scene.UISceneDelegateClassName === 'EXExpoAppSceneDelegate') &&
        appDelegate.includes('ExpoReactNativeFactoryProvider'),
      'the system ends the app at its launch: it has no scene',
    ),
    ...demand(
      info.UIViewControllerBasedStatusBarAppearance,
      'the status bar takes no colour from the screens',
    ),
    ...demand(
      appDelegate.includes('FirebaseApp.configure()'),
      'Firebase ends the app: nothing configures it',
    ),
    ...demand(
      appDelegate.includes('URLCache.shared.diskCapacity = 0'),
      'replies stay on the disk after a sign-out',
    ),
    ...demand(!/sentry/i.test(xcodeProject), 'a release build stops: it has no token for Sentry'),
  ];
}

/** Those of the libraries. React Native's own come compiled. */
const podspecs = () =>
  Object.keys(dependencies)
    .filter((library) => library !== 'react-native')
    .flatMap((library) =>
      readdirSync(`${root}node_modules/${library}`)
        .filter((file) => file.endsWith('.podspec'))
        .map((file) => ({
          name: file.replace('.podspec', ''),
          text: readFileSync(`${root}node_modules/${library}/${file}`, 'utf8'),
        })),
    );

/** Expo finds out by itself which pods include them, unless only a part of the pod asks for React. */
function hidesReact(podspec) {
  const [, pod] = /Spec\.new do \|(\w+)\|/.exec(podspec);
  const asking = [
    ...podspec.matchAll(/install_modules_dependencies\((\w+)|(\w+)\.dependency.*React-Core/g),
  ];
  return asking.length > 0 && !asking.some(([, whole, other]) => (whole ?? other) === pod);
}

function podFaults(podfile, properties) {
  const beforeTargets = podfile.split(/^target /m)[0];
  const libraries = JSON.parse(properties['ios.forceStaticLinking']);
  return [
    ...demand(properties['ios.useFrameworks'] === 'static', 'Firebase needs static frameworks'),
    ...podspecs()
      .filter(({ name, text }) => hidesReact(text) && !libraries.includes(name))
      .map(
        ({ name }) => `${name} doesn't compile as a framework, since it includes React's headers`,
      ),
    ...demand(
      /^\$RNFirebaseDisableSPM = true/m.test(beforeTargets),
      '"pod install" stops: static frameworks together with the Swift packages of Firebase',
    ),
    ...demand(
      /^\$RNFirebaseAnalyticsWithoutAdIdSupport = true/m.test(beforeTargets),
      'the app can read the advertising id',
    ),
  ];
}
