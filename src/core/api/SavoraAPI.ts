import { device } from '@/platform/system/device';
import { wait } from '../async';
import { utoa } from '../base64';
import { config } from '../config';
import { getSessionId } from '../events/analyticsSession';
import { isPlainPath } from './apiPath';
import { noConnectionError, type Reply, SavoraAPIError, SavoraError } from './errors';
import { noteServerTime } from './serverTime';
import { type CampaignTags, TrackingSession } from './TrackingSession';
import { getToken } from './token';

type RequestOptions = {
  /** Query parameters, after those of the path. */
  params?: Record<string, string | number | boolean | undefined>;
  headers?: Record<string, string>;
  /** The body of a DELETE. */
  data?: unknown;
  /** An aborted request fails as "no_connection". */
  signal?: AbortSignal;
  /** Sends no token, also while a member is signed in. */
  anonymous?: boolean;
  /** Milliseconds until the whole answer has to be there. */
  limit?: number;
};

/** Phones have no limit of their own: on a line that has gone dead they would wait for ever. */
const USUAL_LIMIT = 90_000;

/** A fresh builder, carrying the campaign tags of the last tagged link. */
export const SavoraAPI = () =>
  new SavoraAPIBuilder().withUTM(TrackingSession.getCurrentSession()?.tags);

export class SavoraAPIBuilder {
  utmTags?: CampaignTags;

  withUTM(tags?: CampaignTags): this {
    this.utmTags = tags;
    return this;
  }

  /** Ids and slugs get into a path through `apiPath`. */
  getBaseURL(path: string): string {
    if (!isPlainPath(path)) throw new Error('This address may not be requested');
    return this.buildUTMTags(new URL(`${config.BACKEND_ENDPOINT}${path}`)).toString();
  }

  buildUTMTags(address: URL): URL {
    for (const [name, value] of Object.entries(this.utmTags ?? {}))
      address.searchParams.append(name, value);
    return address;
  }

  post<T>(path: string, body?: unknown, options?: RequestOptions) {
    return this.send<T>('POST', path, body, options);
  }

  get<T>(path: string, options?: RequestOptions) {
    return this.send<T>('GET', path, undefined, options);
  }

  put<T>(path: string, body?: unknown, options?: RequestOptions) {
    return this.send<T>('PUT', path, body, options);
  }

  patch<T>(path: string, body?: unknown, options?: RequestOptions) {
    return this.send<T>('PATCH', path, body, options);
  }

  delete<T>(path: string, options?: RequestOptions) {
    return this.send<T>('DELETE', path, options?.data, options);
  }

  /** A reply with a failing status, or no reply at all. */
  convertErrorResponse(failure: unknown): SavoraAPIError | SavoraError {
    const isReply =
      typeof failure === 'object' && failure !== null && 'data' in failure && 'status' in failure;
    return isReply ? new SavoraAPIError(failure as Reply) : noConnectionError();
  }

  /** Gives up waiting after a time. The request goes on; its late answer is ignored. */
  withTimeout<T>(operation: Promise<T>, milliseconds: number): Promise<T> {
    return new Promise((resolve, reject) => {
      const timer = setTimeout(() => {
        const message = 'The connection to the server timed out. Please try again later.';
        reject(new SavoraError(message, 'Network Error', 'connection_timeout'));
      }, milliseconds);
      operation.then(resolve, reject).finally(() => clearTimeout(timer));
    });
  }

  isAuthorized(): boolean {
    return getToken() !== undefined;
  }

  private async send<T>(
    method: string,
    path: string,
    body: unknown,
    { params = {}, headers, signal, anonymous, limit = USUAL_LIMIT }: RequestOptions = {},
  ): Promise<Reply<T>> {
    const address = new URL(this.getBaseURL(path));
    for (const [name, value] of Object.entries(params))
      if (value !== undefined) address.searchParams.append(name, String(value));
    const sent = getSavoraHeaders(headers);
    if (anonymous) delete sent.headers.Authorization;
    try {
      const answer = request<T>(address.toString(), {
        method,
        body: body === undefined ? undefined : JSON.stringify(body),
        signal,
        credentials: 'omit',
        ...sent,
      });
      return await this.withTimeout(answer, limit);
    } catch (failure) {
      const error = this.convertErrorResponse(failure);
      // A browser breaks off the requests of a page that closes. Nobody may act upon that any more.
      if (error instanceof SavoraError) await wait(100);
      throw error;
    }
  }
}

/** Throws the reply itself when its status is no success. */
async function request<T>(address: string, options: RequestInit): Promise<Reply<T>> {
  const response = await fetch(address, options);
  const reply = {
    status: response.status,
    data: readBody(await response.text(), response.ok) as T,
    headers: Object.fromEntries(response.headers.entries()),
  };
  if (!response.ok) throw reply;
  noteServerTime(reply.headers.date);
  return reply;
}

function readBody(text: string, isSuccess: boolean): unknown {
  if (text.trim() === '') return '';
  try {
    return JSON.parse(text);
  } catch (failure) {
    // The page of a hotspot, or an answer that broke off: that is no success of our server.
    if (isSuccess) throw failure;
    return text;
  }
}

export function getSavoraHeaders(extra: Record<string, string> = {}) {
  const token = getToken();
  return {
    headers: {
      ...(token && { Authorization: `Bearer ${token}` }),
      Accept: 'application/json',
      'Content-Type': 'application/json',
      'X-Savora-UserAppVersion': config.VERSION_OVERRIDE || `${device.version}.${device.build}`,
      'X-Savora-UserAppPlatform': device.platformName,
      'X-Savora-Authorization': config.CLIENT_KEY ?? '',
      'X-Savora-Session': String(getSessionId()),
      'X-Savora-Device': device.uniqueId,
      'Cache-Control': 'no-cache',
      ...extra,
    } as Record<string, string>,
  };
}

type Position = { latitude: number; longitude: number; highAccuracy?: boolean };

/** The member's position, rounded to about a kilometre; "undefined" when it isn't precise. */
export const generateLocationSignature = (position?: Position): string =>
  utoa(
    position?.highAccuracy === true
      ? `${position.latitude.toFixed(2)},${position.longitude.toFixed(2)}`
      : 'undefined',
  );
