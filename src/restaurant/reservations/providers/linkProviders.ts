// The services that find free tables on their own pages.
import { config } from '@/core/config';
import { required } from '@/core/wire';
import type { ReservationConfig } from '../reservationTypes';
import { isTablzAddress } from './memberToken';
import { queryText } from './queryText';
import { mentions, ReserverationProvider } from './ReserverationProvider';
import { sevenRoomsGuestScript } from './sevenRoomsGuestScript';

/**
 * Not embedded, so its page opens outside the modal.
 */
export class TockProvider extends ReserverationProvider {
  readonly kind = 'tock';
  override isWidgetBased = true;
  override supportsDateSelector = false;

  static override supportsURL(link: string) {
    // Only the link is lower-cased, so the configured host must be in lower case already.
    return mentions(link.toLowerCase(), config.TOCK_HOST);
  }
}

export class TablzProvider extends ReserverationProvider {
  readonly kind = 'tablz';
  override isWidgetBased = true;
  override embedWidget = true;
  override supportsDateSelector = false;
  override injectTokenParam = true;

  static override supportsURL(link: string) {
    // withMemberToken makes the same check, so a link accepted here is also one that can be given
    // the token.
    return isTablzAddress(link);
  }
}

/**
 * A function, so that config is read at each call and not when the module loads.
 */
const openTableClient = () => `${config.OPENTABLE_HOST}/restref/client/`;

export class OpenTableProvider extends ReserverationProvider {
  readonly kind = 'opentable';
  override isWidgetBased = true;

  static override supportsURL(link: string) {
    // Needs the client path as well as the restaurant's id: /r/lucia?rid=9 is not accepted.
    return mentions(link, openTableClient()) && link.includes('rid=');
  }

  /**
   * Replaces the base method's plain link with a search for the wished day and party. The hour is
   * always noon, whatever time was wished, and the day is read in the date's own zone.
   */
  override getBackupURL({ date, guests }: ReservationConfig) {
    const rid = new URL(required(this.link)).searchParams.get('rid') ?? undefined;
    const noon = `${date.toFormat('yyyy-MM-dd')}T12:00`;
    const query = queryText({
      corrid: config.OPENTABLE_CORRELATION_ID,
      covers: guests,
      datetime: noon,
      lang: 'en',
      partySize: guests,
      restref: rid,
      rid,
      rtype: 'ism',
      searchdatetime: noon,
    });
    return `${openTableClient()}?${query}`;
  }
}

export class SevenRoomsProvider extends ReserverationProvider {
  readonly kind = 'sevenrooms';
  override isWidgetBased = true;
  override embedWidget = true;
  override supportsDateSelector = false;
  override WIDGET_SCRIPT = sevenRoomsGuestScript;

  static override supportsURL(link: string) {
    // Either host will do. One that isn't configured matches nothing, because mentions gives false
    // for it.
    const hosts = [config.SEVENROOMS_HOST, config.RESERVATION_SHORT_LINK_DOMAIN];
    return hosts.some((host) => mentions(link.toLowerCase(), host));
  }
}
