export const modules = ({ system, fail }) => ({
  ExpoClipboard: {
    async setStringAsync(text) {
      if (system === 'android' && typeof text !== 'string')
        throw new Error("The 1st argument cannot be cast to type 'kotlin.String'");
      return true;
    },
  },
  ShareModule: { share: async () => ({ action: 'sharedAction' }) },
  ActionSheetManager: {
    showShareActionSheetWithOptions({ message, url }, _onFailure, onClosed) {
      if (message === undefined && url === undefined) fail('No `url` or `message` to share');
      else onClosed(false, null);
    },
  },
});
