import { emitter } from '../emitter';
import { onPageMessage } from '../framingPage';
import { appSchemes, type Linking } from './linking.types';

const links = emitter<[address: string]>();

onPageMessage('link', links.emit);

// Not the page's own address: it is the same wherever the member is in the app.
let launchLink =
  typeof location === 'undefined'
    ? undefined
    : (new URLSearchParams(location.search).get('link') ?? undefined);

export const linking: Linking = {
  async openLink(address) {
    const { protocol } = new URL(address);
    if (appSchemes.includes(protocol)) links.emit(address);
    else if (['http:', 'https:'].includes(protocol)) window.open(address, '_blank', 'noopener');
    else if (['tel:', 'sms:', 'mailto:'].includes(protocol)) location.assign(address);
    else throw new Error(`Nothing here opens ${protocol} links`);
  },
  async initial() {
    const link = launchLink;
    launchLink = undefined;
    return link;
  },
  subscribe: links.subscribe,
};
