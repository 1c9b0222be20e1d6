import type { Features } from '@/store/features';
import type { ModalManager } from '@/ui/modals/modalManager';
import type { DeepPath } from './deepPath';

/** A link on its way through the rules. */
export type ArrivedLink = DeepPath & {
  /** As it arrived. */
  address: string;
};

type Feature =
  | 'credit'
  | 'discovery'
  | 'gifting'
  | 'mapExplore'
  | 'membership'
  | 'notificationIncentive'
  | 'offers'
  | 'referrals';

export type Notice = { title: string; body: string; look: 'success' | 'verified' | 'warning' };

/** What a link finds in the drawn app and can do there. */
export type LinkedApp = {
  features: { [Name in Feature]: Pick<Features[Name], 'active'> };
  openModal: ModalManager['forceOpenModal'];
  closeModals: () => Promise<void>;
  isOpen: ModalManager['isOpen'];
  hasOpenModal: () => boolean;
  alert: (notice: Notice) => void;
  /** Explains a lost connection, or shows the failure's own words. */
  showError: (failure: unknown) => void;
  showClaimToast: () => void;
  showOverlay: (isVisible: boolean) => void;
  reloadCache: () => void;
  /** Follows the link that an offer brings along. Absent while one is being followed. */
  followOfferLink?: (address: string) => Promise<void>;
};
