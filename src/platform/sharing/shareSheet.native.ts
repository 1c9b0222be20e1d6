import { Platform, Share } from 'react-native';
import { asText, type ShareSheet } from './shareSheet.types';

export const shareSheet: ShareSheet = {
  async open(shared) {
    if ('url' in shared) {
      const { title, url, dialogTitle, tintColor } = shared;
      // Android drops the `url`.
      const content = Platform.OS === 'ios' ? { title, url } : { title, message: asText(shared) };
      await Share.share(content, { dialogTitle, tintColor, subject: title });
    } else await Share.share(shared);
    return 'shown';
  },
};
