import type { DetailedLocation } from '@/domain/detailedLocation/detailedLocation';
import { zoneOf } from '../reservationTime';
import type { ReservationConfig, ReservationSlot } from '../reservationTypes';

/** The backend's names for the booking systems that have pages of their own. */
export const ReservationProviderName = { TOCK: 'tock', SEVENROOMS: 'sevenroom' } as const;

/** A way to book at a location: through the backend, or on the pages of an outside service. */
export abstract class ReserverationProvider {
  /** Tells the providers apart. The names of their classes don't survive a release build. */
  abstract readonly kind: string;

  isWidgetBased = false;
  /** Its page shows inside the modal, and not in the browser. */
  embedWidget = false;
  supportsNotes = false;
  /** Its slots are whole links, with nothing left to reserve. */
  supportsSlots = false;
  supportsDateSelector = true;
  /** Its page is told who the member is. */
  injectTokenParam = false;
  widgetScrollEnabled = true;
  /** Runs in its page. */
  WIDGET_SCRIPT = '';

  readonly link?: string;
  readonly reservationConnectionId?: number | string;
  readonly reservationProviderName?: string;
  readonly groupId?: number;
  readonly timeZone?: string;

  constructor({ link, location }: { link?: string; location?: DetailedLocation }) {
    const connection = location?.reservationConnections.find(({ isLive }) => isLive);
    this.link = link;
    this.reservationConnectionId = connection?.connectionId;
    this.reservationProviderName = connection?.name;
    this.groupId = location?.groupId;
    this.timeZone = location && zoneOf(location);
  }

  static supportsURL(_link: string): boolean {
    throw new Error('.supportsURL Not Implemented for ReservationProvider');
  }

  async fetchSlots(_config: ReservationConfig): Promise<ReservationSlot[]> {
    return [];
  }

  /** Gives the page on which the booking goes on, if there is one. Call it through `reserveTable`. */
  async reserveSlot(
    _slot: ReservationSlot,
    _config: ReservationConfig,
    _signal?: AbortSignal,
  ): Promise<string | undefined> {
    throw new Error('This provider does not reserve slots');
  }

  /** The page to open when no slot is chosen. */
  getBackupURL(_config: ReservationConfig): string | undefined {
    return this.link;
  }
}

/** How long a member waits for free tables, in milliseconds. */
export const SLOTS_LIMIT = 15_000;

/** Whether a link names a service's address, with whatever scheme. */
export function mentions(link: string, address: string | undefined): boolean {
  const host = address?.replace(/^https?:\/\//, '');
  return host ? link.includes(host) : false;
}
