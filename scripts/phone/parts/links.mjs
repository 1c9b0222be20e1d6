export function modules({ system, waitingLink, followedLink, openedLinks }) {
  const links = {
    // Given again for as long as the app's process lives.
    getInitialURL: async () => followedLink || waitingLink || null,
    canOpenURL: async () => true,
    openURL: async (address) => void openedLinks.push(address),
  };
  let latest = waitingLink || null;
  return {
    [system === 'ios' ? 'LinkingManager' : 'IntentAndroid']: links,
    ExpoLinking: {
      getLinkingURL: () => latest,
      clearInitialURL() {
        latest = null;
      },
    },
  };
}
