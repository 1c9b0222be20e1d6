import type BottomSheet from '@gorhom/bottom-sheet';
import type { RefObject } from 'react';
import type { Region } from '@/domain/position/GeoSpatialIndex';
import type { UpdateCardParams } from '@/funds/cards/addCard/UpdateCardCheckoutPage';
import type { MapRef } from '@/locations/map/mapRegions';
import type { PagerPageProps } from '@/ui/pager/pagerTypes';
import type { BasketLine } from '../model/basketLine';
import type { ModifierGroup, ModifierOption, OrderMenu, OrderMenuItem } from '../model/orderMenu';
import type { OptionSelections } from '../model/selections';
import type { CurrentOrder } from './useOnlineOrdering';

/** Asks the member for the size of an option. */
export type NestedModifierRequest = {
  /** The group to choose from. */
  modifier: ModifierGroup;
  option: ModifierOption;
  itemQuantity: number;
  initialSelections?: OptionSelections;
  onChange: (selections: OptionSelections) => void;
};

/** The pages of an order, each with the properties that it is opened with. */
export type OrderPages = {
  SelectLocation: object;
  OrderMenu: object;
  /** Without `onSubmit` the next page follows. */
  PickupConfig: { onSubmit?: () => void };
  /** With `itemOrder` it edits that line of the basket. */
  MenuItemConfig: { item: OrderMenuItem; menu: OrderMenu; itemOrder?: BasketLine };
  NestedModifierConfig: NestedModifierRequest;
  TopUp: object;
  UpdateUser: object;
  Gratuity: object;
  EditPayments: object;
  Review: object;
  Checkout: object;
  UpdateCard: UpdateCardParams;
};

/** Names the heights at which the sheet can rest. */
export type SheetMode = 'FULL_SCREEN' | 'NON_DISMISSIBLE' | 'EXPANDABLE' | 'NORMAL';

/** What the order's screen hands to every page. */
export type OrderScreenProps = {
  order: CurrentOrder;
  /** What the map shows at the moment. A change redraws nothing. */
  region: RefObject<Region>;
  mapRef: MapRef;
  sheetRef: RefObject<BottomSheet | null>;
  sheetMode: SheetMode;
  setSheetMode: (mode: SheetMode) => void;
  /** The empty text takes the title bar away. */
  setTitle: (title: string) => void;
  setMapDisabled: (isDisabled: boolean) => void;
  /** The map shows the order's location alone. */
  setFocusSelectedMarker: (isFocused: boolean) => void;
};

export type OrderPageProps<Page extends keyof OrderPages> = OrderScreenProps &
  PagerPageProps<OrderPages> &
  OrderPages[Page];
