export function modules(phone) {
  const links = {
    // Given again for as long as the app's process lives.
    getInitialURL: async () => phone.followedLink || phone.waitingLink || null,
    canOpenURL: async () => true,
    openURL: async (address) => void phone.openedLinks.push(address),
  };
  return {
    [phone.system === 'ios' ? 'LinkingManager' : 'IntentAndroid']: links,
    ExpoLinking: {
      getLinkingURL: () => phone.waitingLink || null,
      clearInitialURL() {
        phone.waitingLink = '';
      },
    },
  };
}
