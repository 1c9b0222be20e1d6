import {
  dismissBrowser,
  getCustomTabsSupportingBrowsersAsync,
  mayInitWithUrlAsync,
  openBrowserAsync,
  WebBrowserPresentationStyle,
} from 'expo-web-browser';
import { Platform } from 'react-native';
import type { WebBrowser } from './webBrowser.types';

/** Unless a browser is named, Android hands a page on one of the app's hosts back to the app. */
async function androidBrowser() {
  const { preferredBrowserPackage, browserPackages } = await getCustomTabsSupportingBrowsersAsync();
  return preferredBrowserPackage ?? browserPackages[0];
}

export const webBrowser: WebBrowser = {
  async open(address, { toolbarColor }) {
    await openBrowserAsync(address, {
      toolbarColor,
      presentationStyle: WebBrowserPresentationStyle.FORM_SHEET,
      browserPackage: Platform.OS === 'android' ? await androidBrowser() : undefined,
    });
  },
  prepare(address) {
    // Only Android can prepare a page. It fails this when no browser offers the service.
    if (Platform.OS === 'android') mayInitWithUrlAsync(address).catch(() => {});
  },
  async close() {
    // Android's browser tab is an app of its own, which nobody else can close.
    if (Platform.OS !== 'ios') return;
    // iOS fails this when no page is open, and for no other reason.
    await dismissBrowser().catch(() => {});
  },
};
