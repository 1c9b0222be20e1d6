import { linking } from '@/platform/internet/linking';
import { appSchemes } from '@/platform/internet/linking.types';

const web = ['http:', 'https:'];
const openable = [...web, 'tel:', 'sms:', 'mailto:', ...appSchemes];

function parse(address: string): URL | undefined {
  try {
    return new URL(address);
  } catch {
    return undefined;
  }
}

export const isWebAddress = (address: string) => web.includes(parse(address)?.protocol ?? '');

/**
 * Whether a page can stand inside the app. Released apps are refused one that isn't encrypted, unless it
 * comes from a developer's own computer; the system's browser shows it.
 */
export function fitsInApp(address: string): boolean {
  const url = parse(address);
  return url?.protocol === 'https:' || /(^|\.)local(host)?$/.test(url?.hostname ?? '');
}

/**
 * Opens an address that came from outside: from the server, a push message, a page or a scanned
 * code. It may lead to a page, a call, a message or a place in the app, and nowhere else.
 */
export async function openOutsideLink(address: string): Promise<void> {
  const url = parse(address);
  if (!url || !openable.includes(url.protocol)) throw new Error('This address may not be opened');
  await linking.openLink(encodeLink(address));
}

/** Escapes what no address may hold. What is escaped already stays as it is. */
export const encodeLink = (address: string) =>
  encodeURI(address).replaceAll(/%25(?=[0-9a-f]{2})/gi, '%');

/** The address as it may be logged: a token in it can be a secret or name the member. */
export const withoutToken = (address: string) => address.replace(/token=[^&#]*/gi, 'token=');
