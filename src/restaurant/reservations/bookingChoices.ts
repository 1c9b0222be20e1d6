/*
 * Works out from a location's links and the member's balance how a table can be booked there. A
 * balance above zero lets the priority link and number replace the public ones, each on its own.
 * The result has at most one online choice and one call, and is empty when the location offers
 * neither.
 */
import type { DetailedLocation } from '@/domain/detailedLocation/detailedLocation';

export type BookingChoice = { priority: boolean } & (
  | { way: 'online'; link?: string }
  | { way: 'call'; number: string }
);

type Place = Pick<DetailedLocation, 'links' | 'integratedReservationsSupported'>;

/** `balance` is what the member can spend there, in dollars. */
type Standing = { balance: number; hasPlan: boolean };

export const needsMembership = ({ links }: Place, { balance, hasPlan }: Standing) =>
  links.priorityReservationsSupported && balance === 0 && !hasPlan;

/** The ways in which a member can book there, those with priority first. */
export function bookingChoices(place: Place, { balance }: Standing): BookingChoice[] {
  const { links } = place;
  // Null stands for "no priority here" and is what the flags below test for.
  const priorityLink = balance > 0 ? links.priorityReservations : null;
  const priorityNumber = balance > 0 ? links.priorityReservationsPhone : null;
  const link = priorityLink ?? links.reservations;
  const number = priorityNumber ?? links.reservationsPhone;

  const choices: BookingChoice[] = [];
  const online = { way: 'online', priority: priorityLink !== null } as const;
  // A connected location is bookable without a link, so the choice carries none, even if one
  // exists.
  if (place.integratedReservationsSupported) choices.push(online);
  else if (link) choices.push({ ...online, link });
  if (number) choices.push({ way: 'call', priority: priorityNumber !== null, number });
  // Equal priorities keep their order, online before call. A priority call gives 1 - 0 = 1 against
  // a public online choice and so moves ahead of it.
  return choices.sort((one, other) => Number(other.priority) - Number(one.priority));
}
