/** What the libraries that aren't Expo's add to the native projects. */
module.exports = {
  dependencies: {
    // Only an iPhone joins a restaurant's Wi-Fi, and Android's build stumbles over this library's own.
    'react-native-wifi-reborn': { platforms: { android: null } },
  },
};
