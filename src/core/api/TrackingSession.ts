import { now } from '../clock';
import { defaultMMKVInstance } from '../keyValueStores';

export type CampaignTags = Record<string, string>;

type Session = { tags: CampaignTags; createdAt: string };

const HOUR = 3_600_000;

// A server refuses an address that is too long, and the tags are part of every address.
const MOST_TAGS = 10;
const LONGEST_TAG = 300;

/** The campaign tags of the last tagged link that opened the app. They go with every request. */
export const TrackingSession = {
  cacheKey: 'tracking-session',
  session: undefined as Session | undefined,

  start(tags: CampaignTags) {
    try {
      const session = { tags: bounded(tags), createdAt: new Date(now()).toString() };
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

function bounded(tags: CampaignTags): CampaignTags {
  const fitting = Object.entries(tags).filter(
    (tag) => new URLSearchParams([tag]).toString().length <= LONGEST_TAG,
  );
  return Object.fromEntries(fitting.slice(0, MOST_TAGS));
}

function read(): Session | undefined {
  try {
    const saved = JSON.parse(defaultMMKVInstance.getString(TrackingSession.cacheKey) ?? 'null');
    return saved ? { createdAt: String(saved.createdAt), tags: bounded(saved.tags) } : undefined;
  } catch {
    return undefined;
  }
}
