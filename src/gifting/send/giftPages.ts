import type { Brand, BrandGroup } from '@/domain/entities';
import type { UpdateCardParams } from '@/funds/cards/addCard/UpdateCardCheckoutPage';

/** A gift is bought with a card, or taken from a balance that exists. */
export type GiftType = 'purchase' | 'existing';

declare module '@/ui/modals' {
  interface ModalParams {
    SendGift: SendGiftParams;
  }
}

export type SendGiftParams = {
  giftCode?: string;
  /** The type of an account in the wallet, or "cash". */
  houseAccount?: string;
  group?: BrandGroup;
  brand?: Brand;
  initialGiftType?: GiftType;
  /** False: no list to choose from comes before the form. */
  allowTypeSelection?: boolean;
};

/** What the page "GiftCreate" is opened with. */
export type GiftCreateParams = {
  brand?: Brand;
  group?: BrandGroup;
  /** The type of an account in the wallet, or "cash". */
  selectedHouseAccount?: string;
  initialGiftType?: GiftType;
  showGiftTypeSelector?: boolean;
};

export type GiftPages = {
  BalanceGift: object;
  PurchaseGift: object;
  GiftCreate: GiftCreateParams;
  UpdateCard: UpdateCardParams;
};
