import type { CampaignTags } from '@/core/api/TrackingSession';
import { decodeBase64, isBase64 } from '@/core/base64';
import { appSchemes } from '@/platform/internet/linking.types';
import { runningEdition } from '@/store/target';

/** A link's query by key. A key that stands there more than once has a list. */
export type LinkParams = Record<string, string | string[]>;

export type DeepPath = {
  /** Without a slash at its end. */
  path: string;
  params: LinkParams;
  /** The campaign tags of the query. */
  utm: CampaignTags;
  /** On the network's own web hosts: "app" for the web app, else the restaurant's name. */
  hostPrefix?: string;
};

const toAscii = (text: string) => text.replaceAll(/[^ -~]/g, '');

/** Fails when the link is no address at all. */
export function getDeepPath(link: string): DeepPath {
  const { protocol, hostname, pathname, searchParams } = new URL(toAscii(link));
  const path = pathname.replace(/\/$/, '');
  const params = toParams(searchParams);
  const utm = stripUTMTags(params);
  if (!appSchemes.includes(protocol))
    return { path, params, utm, hostPrefix: hostPrefixOf(hostname) };
  // In savora://redeem/ABC the path begins where other addresses have their host.
  return { path: hostname ? `/${hostname}${path}` : path || '/', params, utm };
}

function toParams(query: URLSearchParams): LinkParams {
  // No key of a link may reach what every object inherits.
  const params: LinkParams = Object.create(null);
  for (const key of query.keys()) {
    const [first = '', ...more] = query.getAll(key);
    params[key] = more.length > 0 ? [first, ...more] : first;
  }
  return params;
}

/** A key without a value counts as absent. */
export const firstValue = (params: LinkParams, key: string): string | undefined =>
  [params[key]].flat()[0] || undefined;

function hostPrefixOf(host: string): string | undefined {
  const { production, staging } = runningEdition();
  const labelsBelow = (domain: string) =>
    host.endsWith(`.${domain}`) ? host.slice(0, -domain.length - 1) : undefined;
  const label =
    labelsBelow(staging.domain)?.replace(/^app\./, '') ?? labelsBelow(production.domain);
  return label?.includes('.') ? undefined : label;
}

export function stripUTMTags(params: LinkParams): CampaignTags {
  const tags: CampaignTags = {};
  for (const key of Object.keys(params)) {
    const tag = /^utm_/i.test(key) && toTag(firstValue(params, key));
    if (tag) tags[key.toLowerCase()] = tag;
  }
  return tags;
}

function toTag(value = ''): string | undefined {
  try {
    return encodeURI(toAscii(decodeURI(value)));
  } catch {
    return undefined;
  }
}

/** Reads who is to sign in from a login link. Nothing: it is another link. */
export function parseLoginHash(link: string | undefined) {
  const hash = link?.split('/#').at(-1);
  if (!link?.includes('login') || !hash || !isBase64(hash)) return undefined;
  const [phone, email] = decodeBase64(hash)
    .split(',')
    .map((piece) => piece.trim());
  return { phone, email };
}
