import type { Location } from '@/domain/entities';
import type { Region } from '@/domain/position/GeoSpatialIndex';
import type { Reward } from '@/funds/offers/reward';
import type { MapPageParams } from '@/locations/map/modal/MapModalPage';
import type { Offer } from '@/store/records/wallet';
import type { PagerPageProps } from '@/ui/pager/pagerTypes';

export type MapState = Pick<
  MapPageParams,
  'search' | 'region' | 'group' | 'brand' | 'selectedLocation'
>;

export type RewardDetailParams = {
  /** Goes before a challenge. */
  offer?: Offer;
  reward?: Reward;
  /** With it the modal opens on its map, as the member left that. */
  mapProps?: MapState;
  /** The offer has been claimed a moment ago. */
  claimed?: boolean;
};

declare module '@/ui/modals' {
  interface ModalParams {
    RewardDetail: RewardDetailParams;
  }
}

export type RewardDetailPages = { Detail: object; Map: MapState };

/** What the modal hands to each of its pages. */
export type RewardDetailShared = RewardDetailParams & {
  closeModal: () => void;
  navigateToLocation: (location: Location, region: Region, search: string) => void;
};

export type RewardPageProps = RewardDetailShared & PagerPageProps<RewardDetailPages>;
