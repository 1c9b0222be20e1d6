import type { Location } from '@/domain/entities';
import type { Address } from '@/store/records/user';
import type { PagerPageProps } from '@/ui/pager/pagerTypes';
import type { FoundAddress } from './addressSearch';

export type AddressSelectorParams = {
  /** The restaurant that the order is placed at. */
  pickupLocation: Location;
  /** Gets the address once it is saved, and nothing when the member deletes or discards it. */
  onSelect: (address?: Address) => void;
};

export type AddressPages = {
  AddressList: object;
  /** Without an address the member enters one by hand. */
  EditAddress: { address?: Address | FoundAddress };
};

export type AddressPageProps<Page extends keyof AddressPages> = AddressSelectorParams &
  PagerPageProps<AddressPages> &
  AddressPages[Page];
