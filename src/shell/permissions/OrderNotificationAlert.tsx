import TrackOrderNotificationReplica from '@/illustrations/TrackOrderNotificationReplica';
import { location } from '@/platform/position/location';
import { setNotificationsEnabled } from '@/store/settingsSlice';
import { store } from '@/store/store';
import { AlertModal } from '@/ui/alert/AlertModal';
import type { ModalProps } from '@/ui/modals';
import { requestNotificationAccess } from '../push/notificationPermission';

declare module '@/ui/modals' {
  interface ModalParams {
    OrderNotificationAlert: object;
  }
}

export const OrderNotificationAlert = (modal: ModalProps<'OrderNotificationAlert'>) => (
  <AlertModal
    {...modal}
    title="Track this order?"
    body="Enable push notifications to get real time alerts about this order"
    icon={<TrackOrderNotificationReplica />}
    actions={[
      {
        text: 'Yes, enable',
        style: 'normal',
        onPress({ closeModal }) {
          closeModal();
          enable();
        },
      },
      { text: 'Not now' },
    ]}
  />
);

async function enable(): Promise<void> {
  const answer = await requestNotificationAccess();
  store.dispatch(setNotificationsEnabled(answer === 'approved'));
  if (answer === 'unable') await location.openSettings();
}
