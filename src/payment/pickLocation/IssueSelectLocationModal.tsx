import { useEffect } from 'react';
import { recordEvent } from '@/core/events/record';
import type { Location } from '@/domain/entities';
import { useGeoLocation } from '@/domain/position/devicePosition';
import { getAllBrands } from '@/domain/storeHooks';
import type { ModalProps } from '@/ui/modals';
import { Modal, ModalHeader } from '@/ui/modals/Modal';
import { Pager } from '@/ui/pager/Pager';
import type { PagerConfig, PagerHeaderProps } from '@/ui/pager/pagerTypes';
import type { PaySharedProps } from '../transaction/payPages';
import { useTransaction } from '../transaction/useTransaction';
import { BrandedLocationSelector } from './BrandedLocationSelector';
import { getDefaultBrand } from './getDefaultBrand';

declare module '@/ui/modals' {
  interface ModalParams {
    IssueSelectLocation: { setLocation: (location: Location) => void };
  }
}

type Shared = Pick<PaySharedProps, 'transaction' | 'closeModal'>;

const config: PagerConfig<{ SelectLocation: object; OpenTab?: object }, Shared> = {
  SelectLocation: { title: 'Select Location', component: BrandedLocationSelector },
};

/** Asks which restaurant a report is about. */
export function IssueSelectLocationModal({
  setLocation,
  ...modal
}: ModalProps<'IssueSelectLocation'>) {
  const { updatePosition } = useGeoLocation();
  useEffect(() => {
    updatePosition();
    recordEvent('report_location_selector_modal_open');
  }, [updatePosition]);

  return (
    <Modal {...modal}>
      <LocationChoice setLocation={setLocation} closeModal={modal.closeModal} />
    </Modal>
  );
}

type ChoiceProps = Pick<ModalProps<'IssueSelectLocation'>, 'setLocation' | 'closeModal'>;

/** The checkout's own list, with a transaction that only notes the choice. */
function LocationChoice({ setLocation, closeModal }: ChoiceProps) {
  const brand = getDefaultBrand(getAllBrands());
  const transaction = useTransaction({ brandSlug: brand?.slug, groupSlug: brand?.groupSlug });
  const { location } = transaction;
  // biome-ignore lint/correctness/useExhaustiveDependencies: a choice is handed over once.
  useEffect(() => {
    if (!location) return;
    setLocation(location);
    closeModal();
  }, [location?.id]);

  return (
    <Pager
      config={config}
      header={Header}
      pageProps={{ transaction, closeModal }}
      closePager={closeModal}
    />
  );
}

const Header = ({ title, showBackButton, onBack, closeModal }: PagerHeaderProps & Shared) => (
  <ModalHeader {...{ title, showBackButton, onBack, closeModal }} />
);
