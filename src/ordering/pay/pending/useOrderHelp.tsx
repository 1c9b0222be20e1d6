import { SavoraError } from '@/core/api/errors';
import { useLatest } from '@/core/hooks/useLatest';
import { useDetailedLocation } from '@/domain/detailedLocation/detailedLocationQuery';
import { linking } from '@/platform/internet/linking';
import type { ReportIssueParams } from '@/shell/routes';
import type { Delivery, Transaction } from '@/store/records/transaction';
import { ask } from '@/ui/alert/ask';
import { useNetworkAlert } from '@/ui/alert/networkAlert';
import { PhoneIcon } from '@/ui/icons';
import type { ContextMenuAction } from '@/ui/modals/ContextMenu';
import { useModal } from '@/ui/modals/useModal';
import { useTheme } from '@/ui/theme';

/** Gives the operation that opens an order's help menu. It offers no call to a restaurant without a number. */
export function useOrderHelp(transaction: Transaction, report: (about: ReportIssueParams) => void) {
  const { delivery } = transaction;
  const { forceOpenModal } = useModal();
  const { showError } = useNetworkAlert();
  const { location, isLoading, refetch } = useDetailedLocation(transaction.locationId);
  const latest = useLatest(location);

  // On a slow line the menu is open before the restaurant's number has come.
  async function findRestaurantPhone() {
    const details = latest.current ?? (await refetch({ throwOnError: true })).data;
    if (!details?.phoneNumber) throw new SavoraError('This restaurant has no phone number.');
    return details.phoneNumber;
  }

  const action = (label: string, start: () => unknown): ContextMenuAction => ({
    label,
    onPress({ closeModal }) {
      start();
      closeModal();
    },
  });

  return function handleGetHelp() {
    const actions = [
      (location?.phoneNumber || isLoading) &&
        action('Order Questions', () => doOrderQuestions(findRestaurantPhone).catch(showError)),
      delivery &&
        !delivery.droppedOffTime &&
        action('Delivery Questions', () => doDeliveryQuestions(delivery)),
      action('Other Issues', () => report({ issue: 'Issue with takeout/delivery', transaction })),
    ];
    forceOpenModal('ContextMenu', { actions: actions.flatMap((offered) => offered || []) });
  };
}

const PURPOSE = 'to confirm your order details or ask questions about your order.';

async function doOrderQuestions(findPhone: () => Promise<string>) {
  const body = `Call the restaurant ${PURPOSE}`;
  if (await confirmRequestQuestions('Order Questions?', body, 'Call Restaurant'))
    dial(await findPhone());
}

async function doDeliveryQuestions({ driverDetail }: Delivery) {
  const { courierName, courierPhoneNumber } = driverDetail ?? {};
  if (!courierPhoneNumber) {
    await ask({
      title: 'Delivery Questions',
      body: 'A driver is not yet assigned. As soon as one is, come back if you need to contact them.',
      status: 'error',
      actions: [{ text: 'Done' }],
    });
    return;
  }
  const body = ['Call your driver', courierName, PURPOSE].filter(Boolean).join(' ');
  if (await confirmRequestQuestions('Delivery Questions?', body, 'Call Driver'))
    dial(courierPhoneNumber);
}

const confirmRequestQuestions = (title: string, body: string, confirmLabel: string) =>
  ask({
    title,
    body,
    icon: <CallIcon />,
    actions: [
      { text: confirmLabel, style: 'normal', answer: true },
      { text: 'Cancel', style: 'cancel' },
    ],
  });

const CallIcon = () => <PhoneIcon fill={useTheme().fontColor} />;

const dial = (number: string) =>
  linking.openLink(`tel:${encodeURIComponent(number)}`).catch(() => {});
