import { dismissBrowser, openBrowserAsync, WebBrowserPresentationStyle } from 'expo-web-browser';
import { Platform } from 'react-native';
import type { WebBrowser } from './webBrowser.types';

export const webBrowser: WebBrowser = {
  async open(address, { toolbarColor }) {
    const presentationStyle = WebBrowserPresentationStyle.FORM_SHEET;
    await openBrowserAsync(address, { toolbarColor, presentationStyle });
  },
  async close() {
    // Android's browser tab is an app of its own, which nobody else can close.
    if (Platform.OS === 'ios') await dismissBrowser();
  },
};
