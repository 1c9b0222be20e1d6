import { useMemo } from 'react';
import type { DetailedLocation } from '@/domain/detailedLocation/detailedLocation';
import { IntegratedReservationProvider } from './IntegratedReservationProvider';
import {
  OpenTableProvider,
  SevenRoomsProvider,
  TablzProvider,
  TockProvider,
} from './linkProviders';
import type { ReserverationProvider } from './ReserverationProvider';
import { ResyProvider } from './ResyProvider';

const services = [ResyProvider, TockProvider, TablzProvider, OpenTableProvider, SevenRoomsProvider];

/** None for a link of a service that we don't know: that one is opened as it is. */
export function chooseProvider(
  location: DetailedLocation | undefined,
  link: string | undefined,
): ReserverationProvider | undefined {
  if (location?.integratedReservationsSupported)
    return new IntegratedReservationProvider({ location });
  const Provider = link && services.find((service) => service.supportsURL(link));
  return Provider ? new Provider({ link }) : undefined;
}

export const useReservationProvider = (location?: DetailedLocation, link?: string) =>
  useMemo(() => chooseProvider(location, link), [location, link]);
