import { recordEvent } from '@/core/events/record';
import { useDebounce } from '@/core/hooks/useDebounce';
import { NavigationRef } from '@/core/navigation';
import type { DetailedLocation } from '@/domain/detailedLocation/detailedLocation';
import type { Brand } from '@/domain/entities';
import { useCashRates } from '@/domain/wallet/creditBack';
import { linking } from '@/platform/internet/linking';
import { ask } from '@/ui/alert/ask';
import { DollarCircleIcon, PriorityTable } from '@/ui/icons';
import type { ContextMenuAction } from '@/ui/modals/ContextMenu';
import { useModal } from '@/ui/modals/useModal';
import { type BookingChoice, bookingChoices, needsMembership } from './bookingChoices';
import { ReservationContextButton } from './ReservationContextButton';

/** `isExplained`: an alert has told the member why the booking ends here. */
type GateRefusal = { isExplained: boolean };

type Continue = (link?: string) => void;
type Cancel = (refusal: GateRefusal) => void;

/**
 * What every booking passes first: the membership, and the choice between booking online and
 * calling. It ends in one of the two continuations, however the member leaves it.
 */
export function useBookingGate(brand: Brand | undefined) {
  const { currentPlan } = useCashRates();
  const { forceOpenModal, closeAllModals } = useModal();

  async function reportNoBalance() {
    const wantsMore = await ask({
      title: 'Join to unlock reservations',
      body: 'Become a Savora Pass member to unlock priority reservations and tables.',
      icon: brand?.priorityReservationsSupported ? (
        <PriorityTable width={90} height={90} />
      ) : (
        <DollarCircleIcon width={90} height={90} />
      ),
      actions: [{ text: 'Learn More', style: 'normal', answer: true }],
      showCross: true,
    });
    if (!wantsMore) return;
    // The list of locations would cover the page.
    closeAllModals('Reservation');
    NavigationRef.current?.navigate('PassMarketing');
  }

  function choose(choices: BookingChoice[], location: DetailedLocation) {
    return new Promise<BookingChoice | undefined>((resolve) => {
      const menu = forceOpenModal('ContextMenu', {
        onCancel: () => resolve(undefined),
        actions: choices.map<ContextMenuAction>((choice) => ({
          label: (
            <ReservationContextButton
              priority={choice.priority}
              label={labelOf(choice, location)}
            />
          ),
          onPress({ closeModal }) {
            closeModal();
            resolve(choice);
          },
        })),
      });
      Promise.resolve(menu?.closed).then(() => resolve(undefined));
    });
  }

  return useDebounce(async (location: DetailedLocation, onContinue: Continue, onCancel: Cancel) => {
    const standing = {
      balance: location.getGroup()?.conditionalBalance.value ?? 0,
      hasPlan: currentPlan?.isValid ?? false,
    };
    if (needsMembership(location, standing)) {
      reportNoBalance();
      return onCancel({ isExplained: true });
    }
    const choices = bookingChoices(location, standing);
    if (choices.length === 0) {
      reportNoChoice(location);
      return onCancel({ isExplained: true });
    }

    const choice = choices.length === 1 ? choices[0] : await choose(choices, location);
    if (choice?.way === 'online') return onContinue(choice.link);
    if (choice) await call(choice.number, location);
    onCancel({ isExplained: false });
  }, 200);
}

function labelOf({ way, priority }: BookingChoice, location: DetailedLocation): string {
  if (way === 'online') return 'Book Online';
  return (priority && location.getBrand().priorityReservationsPromptLabel) || 'Call to Book';
}

const reportNoChoice = ({ name }: DetailedLocation) =>
  ask({
    title: 'No reservations here',
    body: `${name} doesn’t take reservations through the app right now.`,
    actions: [{ text: 'Done', style: 'normal' }],
  });

async function call(number: string, location: DetailedLocation) {
  const { name: brand } = location.getBrand();
  recordEvent('OPEN_RESERVATION_NUMBER', { number, brand, location: location.name });
  await linking.openLink(`tel:${encodeURIComponent(number)}`).catch(() => {});
}
