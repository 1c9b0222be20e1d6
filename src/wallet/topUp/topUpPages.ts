import { sellsCredit } from '@/domain/catalog/sellsCredit';
import type { BrandGroup } from '@/domain/entities';
import type { UpdateCardParams } from '@/funds/cards/addCard/UpdateCardCheckoutPage';
import type { CreditOption } from '@/store/records/cash';

/** With a `card` the modal opens on the page that corrects it. */
export type TopUpParams = Partial<Omit<UpdateCardParams, 'hideCardNumber'>> & {
  /** Whose house account is topped up. Without it, the cash balance is. */
  group?: BrandGroup;
  /** In place of those on sale. */
  options?: CreditOption[];
  selectedOption?: CreditOption;
  /** The balance at the top, or the group's brands. True when absent. */
  showBalance?: boolean;
  showLearnMore?: boolean;
  /** True when absent. */
  showSuccessModal?: boolean;
  onSuccessfulPurchase?: (option: CreditOption) => void;
  /** Leaves out the page that sells. */
  onlyUpdateCard?: boolean;
};

declare module '@/ui/modals' {
  interface ModalParams {
    TopUp: TopUpParams;
  }
}

export type TopUpPages = { TopUp: object; UpdateCard: Partial<UpdateCardParams> };

/**
 * Whether the purchase screen takes the modal's place, where that is switched on. It sells only
 * cash, and itself opens this modal to have a card corrected.
 */
export const belongsOnPurchaseScreen = ({ group, card, onlyUpdateCard, errorType }: TopUpParams) =>
  !group && !card && !(onlyUpdateCard && errorType);

/** A link may bring options that aren't on general sale: those are sold all the same. */
export const isSoldOut = ({ group, options }: TopUpParams) =>
  group !== undefined && !options && !sellsCredit(group);
