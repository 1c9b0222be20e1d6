import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import plist from '@expo/plist';
import { demand, exactly } from './faults.mjs';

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

function podFaults(podfile, properties) {
  const beforeTargets = podfile.split(/^target /m)[0];
  return [
    ...demand(properties['ios.useFrameworks'] === 'static', 'Firebase needs static frameworks'),
    ...demand(
      /^\$RNFirebaseDisableSPM = true/m.test(beforeTargets),
      '"pod install" stops: static frameworks together with the Swift packages of Firebase',
    ),
  ];
}
