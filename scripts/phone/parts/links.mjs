export function modules({ system, waitingLink, openedLinks }) {
  const links = {
    getInitialURL: async () => null,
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
