import { SavoraAPI } from '@/core/api/SavoraAPI';
import { numberOf } from '@/core/wire';

/** GET /api/v5/pos/tickets/query: the bills that fit, each with the id of its location. */
export type TicketQueryReply = { lid: number }[];

/** Finds where a bill is open, from what the restaurant's own terminal calls the place and the bill. */
export async function getLocationIdForTicket(
  externalLocationId: string,
  ticketNumber: string,
): Promise<number | undefined> {
  try {
    const { data } = await SavoraAPI().get<TicketQueryReply>('/api/v5/pos/tickets/query', {
      params: { external_location_id: externalLocationId, ticket_number: ticketNumber },
    });
    return numberOf(data[0]?.lid);
  } catch {
    return undefined;
  }
}
