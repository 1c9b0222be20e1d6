import { useNavigation } from '@react-navigation/native';
import { atMost } from '@/core/async';
import { useDetailedLocation } from '@/domain/detailedLocation/detailedLocationQuery';
import { linking } from '@/platform/internet/linking';
import type { ReportIssueParams } from '@/shell/routes';
import type { Delivery, Transaction } from '@/store/records/transaction';
import { ask } from '@/ui/alert/ask';
import { PhoneIcon } from '@/ui/icons';
import type { ContextMenuAction } from '@/ui/modals/ContextMenu';
import { useModal } from '@/ui/modals/useModal';
import { useTheme } from '@/ui/theme';

/** For the restaurant's number: an open menu gets no further action. */
const PATIENCE = 5000;

/** Gives the operation that opens an order's help menu. Nobody is offered to be called without a number. */
export function useOrderHelp(transaction: Transaction, report: (about: ReportIssueParams) => void) {
  const { delivery } = transaction;
  const { forceOpenModal } = useModal();
  const navigation = useNavigation();
  const { location, isLoading, refetch } = useDetailedLocation(transaction.locationId);

  const action = (label: string, start: () => unknown): ContextMenuAction => ({
    label,
    onPress({ closeModal }) {
      start();
      closeModal();
    },
  });

  return async function handleGetHelp() {
    const details = isLoading ? (await atMost(refetch(), PATIENCE))?.data : location;
    if (!navigation.isFocused()) return;
    const restaurantPhone = details?.phoneNumber;
    const actions = [
      restaurantPhone && action('Order Questions', () => doOrderQuestions(restaurantPhone)),
      delivery &&
        !delivery.droppedOffTime &&
        action('Delivery Questions', () => doDeliveryQuestions(delivery)),
      action('Other Issues', () => report({ issue: 'Issue with takeout/delivery', transaction })),
    ];
    forceOpenModal('ContextMenu', { actions: actions.flatMap((offered) => offered || []) });
  };
}

const PURPOSE = 'to confirm your order details or ask questions about your order.';

async function doOrderQuestions(phone: string) {
  const body = `Call the restaurant ${PURPOSE}`;
  if (await confirmRequestQuestions('Order Questions?', body, 'Call Restaurant')) dial(phone);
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
