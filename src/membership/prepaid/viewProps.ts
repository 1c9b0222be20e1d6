import type { Location } from '@/domain/entities';
import type { Region } from '@/domain/position/GeoSpatialIndex';
import type { CreditOption } from '@/store/records/cash';
import type { BrandLists } from '../sales/BrandStrips';

/** What both looks of the purchase screen are drawn from. */
export type CashViewProps = {
  goBack: () => void;
  brandLists: BrandLists;
  locations: Location[];
  region: Region;
  creditOptions: CreditOption[];
  loadOptions: () => Promise<unknown>;
  onOpenMap: () => void;
  /** The new view buys with it, the old one opens the modal that sells. */
  openTopUpModal: (option?: CreditOption) => unknown;
};
