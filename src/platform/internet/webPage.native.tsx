import { WebView } from 'react-native-webview';
import type { WebPageView } from './webPage.types';

export const WebPage: WebPageView = WebView;
