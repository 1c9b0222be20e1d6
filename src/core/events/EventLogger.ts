import { telemetry } from '@/platform/services/telemetry';
import { device } from '@/platform/system/device';
import { SavoraAPI } from '../api/SavoraAPI';
import { getToken } from '../api/token';
import { now } from '../clock';
import { config } from '../config';
import { sessionGuard } from '../session';
import { endSession, getSessionId } from './analyticsSession';

export type EventProperties = Record<string, unknown>;

export type EventGroups = {
  propertyGroups?: unknown[];
  userProperties?: unknown[];
  eventProperties?: unknown[];
};

type AnalyticsEvent = {
  subscriber_id: null;
  device_id: string;
  event_name: string;
  time: number;
  event_properties: EventProperties;
  custom_fields: {
    property_groups: unknown[];
    user_properties: unknown[];
    event_properties: unknown[];
  };
  app_version: string;
  os_name: string;
  os_version: string;
  device_brand: string;
  device_manufacturer: string;
  device_model: string;
  session_id: number;
  platform: string;
  session_replay_id?: string;
};

export type EventBatch = { events: AnalyticsEvent[]; time: number };

const BATCH = 10;
/** While the backend refuses them, the oldest events beyond this number are given up. */
const MOST_EVENTS = 1000;
const FLUSH_DELAY = 5000;
const API_KEY = config.AMPLITUDE_API_KEY ?? '';

/** The app's own analytics: events wait in a queue and go to the backend in batches. */
export class EventLogger {
  events: AnalyticsEvent[] = [];
  device_id = device.uniqueId;
  app_version = device.version;
  os_name = device.osName;
  os_version = device.osVersion;
  device_brand = device.brand;
  device_manufacturer = device.manufacturer;
  device_model = device.model;
  /** Set while a flush is due. It stays after a timed flush that failed. */
  timeoutId?: ReturnType<typeof setTimeout>;
  /** For the events of a signed-in member: whether that member's session still goes on. */
  private readonly sessionGuards = new WeakMap<AnalyticsEvent, () => boolean>();

  static getInstance = () => eventLogger;

  getSessionId = () => getSessionId();

  getDeviceId = () => this.device_id;

  async log(
    name: string,
    properties: EventProperties = {},
    { propertyGroups = [], userProperties = [], eventProperties = [] }: EventGroups = {},
  ): Promise<void> {
    const session_id = this.getSessionId();
    const isCurrent = getToken() === undefined ? undefined : sessionGuard();
    const replayId = await getReplayId();
    const event: AnalyticsEvent = {
      subscriber_id: null,
      device_id: this.device_id,
      event_name: name,
      time: now(),
      event_properties: properties,
      custom_fields: {
        property_groups: propertyGroups,
        user_properties: userProperties,
        event_properties: eventProperties,
      },
      app_version: this.app_version,
      os_name: this.os_name,
      os_version: this.os_version,
      device_brand: this.device_brand,
      device_manufacturer: this.device_manufacturer,
      device_model: this.device_model,
      session_id,
      platform: this.os_name,
      ...(replayId && { session_replay_id: replayId }),
    };
    if (isCurrent) this.sessionGuards.set(event, isCurrent);
    this.events.push(event);
    this.dropOldest();

    if (this.events.length >= BATCH) {
      this.clearTimer();
      this.sendEvents();
    } else {
      this.timeoutId ??= setTimeout(() => this.sendEvents(), FLUSH_DELAY);
    }
  }

  async sendEvents(): Promise<void> {
    while (this.events.length > 0) {
      const events = this.takeBatch();
      try {
        await this.sendEvent({ events, time: now() });
      } catch {
        this.events.unshift(...events);
        this.dropOldest();
        break;
      }
    }
    if (this.events.length === 0) this.clearTimer();
  }

  async sendEvent(batch: EventBatch): Promise<void> {
    const api = SavoraAPI();
    const session = { 'X-Savora-Session': String(batch.events[0]?.session_id ?? '') };
    if (api.isAuthorized() && !batch.events.some(this.isOfFormerMember))
      await api.post('/api/v5/current_user/events', batch, { headers: session });
    else
      await api.post('/api/v5/events', batch, {
        headers: { ...session, 'X-API-Key': API_KEY },
        anonymous: true,
      });
  }

  async clearSession(): Promise<void> {
    await this.sendEvents();
    endSession();
  }

  private isOfFormerMember = (event: AnalyticsEvent) => this.sessionGuards.get(event)?.() === false;

  /** What a former member left unsent goes without a token, so it shares no batch with the rest. */
  private takeBatch(): AnalyticsEvent[] {
    const areFormer = this.events.slice(0, BATCH).map(this.isOfFormerMember);
    const firstOther = areFormer.indexOf(!areFormer[0]);
    return this.events.splice(0, firstOther === -1 ? BATCH : firstOther);
  }

  private dropOldest() {
    this.events.splice(0, this.events.length - MOST_EVENTS);
  }

  private clearTimer() {
    clearTimeout(this.timeoutId);
    this.timeoutId = undefined;
  }
}

async function getReplayId(): Promise<string | undefined> {
  try {
    const id = (await telemetry.replay.getProperties())['[Amplitude] Session Replay ID'];
    return typeof id === 'string' ? id : undefined;
  } catch {
    return undefined;
  }
}

const eventLogger = new EventLogger();
export default eventLogger;
