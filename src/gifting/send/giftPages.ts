import type { Brand, BrandGroup } from '@/domain/entities';

/** What the page "GiftCreate" is opened with. */
export type GiftCreateParams = {
  brand?: Brand;
  group?: BrandGroup;
  /** The type of an account in the wallet, or "cash". */
  selectedHouseAccount?: string;
  initialGiftType?: 'purchase' | 'existing';
  showGiftTypeSelector?: boolean;
};
