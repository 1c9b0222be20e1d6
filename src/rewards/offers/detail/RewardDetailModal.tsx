import { MapModalPage } from '@/locations/map/modal/MapModalPage';
import { openRestaurantPage } from '@/shell/openRestaurantPage';
import type { GroupDetailParams } from '@/shell/routes';
import type { ModalProps } from '@/ui/modals';
import { Modal, ModalHeader } from '@/ui/modals/Modal';
import { useModal } from '@/ui/modals/useModal';
import { Pager } from '@/ui/pager/Pager';
import type { PagerConfig, PagerHeaderProps } from '@/ui/pager/pagerTypes';
import { useTheme } from '@/ui/theme';
import { useModalOpenTracking } from '@/ui/tracking';
import { OfferDetailPage } from './OfferDetailPage';
import { RewardDetailPage } from './RewardDetailPage';
import type {
  MapState,
  RewardDetailPages,
  RewardDetailParams,
  RewardDetailShared,
  RewardPageProps,
} from './rewardDetailPages';

/** An offer or a challenge in full, and the map of a challenge's restaurants. */
export function RewardDetailModal(props: ModalProps<'RewardDetail'>) {
  const { modalRef, onClose, closeModal, offer, reward, mapProps, claimed } = props;
  const params = { offer, reward, mapProps, claimed };
  const { backgroundColor } = useTheme();
  const { forceOpenModal } = useModal();
  useModalOpenTracking(
    offer ? 'visit_offer_details_screen' : 'visit_challenge_details_screen',
    offer ? { offer_code: offer.code } : { challenge_id: reward?.id },
  );

  const reopenModal = (extra: RewardDetailParams) =>
    void forceOpenModal('RewardDetail', { ...params, ...extra });

  const navigateToLocation: RewardDetailShared['navigateToLocation'] = (
    location,
    region,
    search,
  ) => {
    const page: GroupDetailParams = {
      groupId: location.groupId,
      brandId: location.brandSlug,
      locationId: location.id,
      backButtonLabel: 'Back to Reward',
      onBack() {
        const owners = { group: location.getGroup(), brand: location.getBrand() };
        reopenModal({ mapProps: { search, region, ...owners, selectedLocation: location } });
      },
    };
    openRestaurantPage(page);
  };

  const kind = !reward || reward.progressAmount === 1 ? 'Reward' : 'Challenge';
  const config: PagerConfig<RewardDetailPages, RewardDetailShared> = {
    Detail: { title: `${kind} Details`, component: Detail },
    Map: { title: `${kind} Locations`, component: RewardDetailMap },
  };
  return (
    <Modal modalRef={modalRef} onClose={onClose} style={{ backgroundColor }}>
      <Pager
        config={config}
        initialPage={mapProps ? 'Map' : 'Detail'}
        pageProps={{ ...params, closeModal, navigateToLocation }}
        header={Header}
        closePager={closeModal}
        disableGestures
      />
    </Modal>
  );
}

const Header = (props: PagerHeaderProps & RewardDetailShared) => (
  <ModalHeader
    title={props.title}
    showBackButton={props.showBackButton}
    onBack={props.onBack}
    closeModal={props.closeModal}
  />
);

function Detail({ offer, reward, ...page }: RewardPageProps) {
  if (offer) return <OfferDetailPage {...page} offer={offer} />;
  return reward && <RewardDetailPage {...page} reward={reward} />;
}

const RewardDetailMap = ({ mapProps, ...page }: RewardPageProps & MapState) => (
  <MapModalPage {...mapProps} {...page} />
);
