const { getDefaultConfig } = require('expo/metro-config');

// Expo's own `fetch` hands over an answer that has broken off on Android as if it were whole. Every
// bundle of a phone is made by way of this file, so here they all get React Native's.
process.env.EXPO_PUBLIC_USE_RN_FETCH = '1';

const config = getDefaultConfig(__dirname);

// The browser's decoder for scanned codes.
config.resolver.assetExts.push('wasm');

// The settings of a build stand in the compiled files, and so does code that this library's own compiler
// has made: files compiled with others don't fit.
const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));
const worklets = require('react-native-worklets/package.json').version;
config.cacheVersion = JSON.stringify([worklets, settings.sort()]);

// A file runs when something of it is used for the first time: the start needs a part of them only.
config.transformer.getTransformOptions = async () => ({
  transform: { inlineRequires: true, experimentalImportSupport: false },
});

// The builds that are walked through start from an entry of their own.
if (process.env.WALK)
  config.resolver.resolveRequest = (context, name, platform) =>
    context.resolveRequest(context, name === './src/app/entry' ? './walk/entry' : name, platform);

module.exports = config;
