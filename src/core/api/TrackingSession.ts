import { now } from '../clock';
import { defaultMMKVInstance } from '../keyValueStores';

export type CampaignTags = Record<string, string>;

type Session = { tags: CampaignTags; createdAt: string };

const HOUR = 3_600_000;

/** The campaign tags of the last tagged link that opened the app. They go with every request. */
export const TrackingSession = {
  cacheKey: 'tracking-session',
  session: undefined as Session | undefined,

  start(tags: CampaignTags) {
    try {
      const session = { tags, createdAt: new Date(now()).toString() };
      defaultMMKVInstance.set(TrackingSession.cacheKey, JSON.stringify(session));
      TrackingSession.session = session;
    } catch {
      // Requests go without tags then.
    }
  },

  getCurrentSession(): Session | undefined {
    TrackingSession.session ??= read();
    const { session } = TrackingSession;
    if (!session) return undefined;
    if (now() - Date.parse(session.createdAt) < 25 * HOUR) return session;
    TrackingSession.session = undefined;
    defaultMMKVInstance.delete(TrackingSession.cacheKey);
    return undefined;
  },
};

function read(): Session | undefined {
  try {
    return JSON.parse(defaultMMKVInstance.getString(TrackingSession.cacheKey) ?? 'null');
  } catch {
    return undefined;
  }
}
