import { isAvailableAsync, sendSMSAsync } from 'expo-sms';
import { Platform } from 'react-native';
import type { ComposeMessage } from './sms.types';

export const composeMessage: ComposeMessage = async (recipient, text) => {
  if (Platform.OS !== 'ios' || !(await isAvailableAsync())) return false;
  await sendSMSAsync(recipient, text);
  return true;
};
