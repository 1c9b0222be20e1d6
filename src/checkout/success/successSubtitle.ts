import { DateTime } from 'luxon';
import { currentTime } from '@/core/clock';
import type { ModalParams } from '@/ui/modals';
import type { PaySuccessData } from './paySuccessData';

export type SuccessSubtitle = {
  text: string;
  /** A second line, in bold. */
  stressed?: string;
};

type Payment = Pick<ModalParams['PaySuccess'], 'type' | 'checkoutType' | 'timezone'> &
  Partial<Pick<PaySuccessData, 'delivery' | 'pickupLabel' | 'pickupTimeISO'>> & {
    locationZone?: string;
  };

/** What the member should do or expect next. */
export function successSubtitle(payment: Payment): SuccessSubtitle {
  if (payment.type === 'order') {
    const dropOff = payment.delivery?.estimatedDropOffTime;
    return dropOff ? deliveryWindow(DateTime.fromISO(dropOff)) : { text: pickupNotice(payment) };
  }
  return payment.checkoutType === 'qr_pay'
    ? { text: 'Thank you for paying with Savora.' }
    : { text: "Please let your server know\nyou've paid with Savora." };
}

function deliveryWindow(dropOff: DateTime): SuccessSubtitle {
  if (!dropOff.isValid) return { text: 'Your order will be with your soon!' };
  const bounds = [-5, 15].map((minutes) => dropOff.plus({ minutes }).toFormat('h:mm a'));
  return { text: 'Your order will be delivered between:', stressed: bounds.join(' - ') };
}

function pickupNotice({ pickupTimeISO = '', pickupLabel = '', timezone, locationZone }: Payment) {
  const pickup = DateTime.fromISO(pickupTimeISO, { zone: timezone ?? locationZone });
  const present = currentTime(timezone);
  if (!pickup.isValid || pickup.toISODate() !== present.toISODate()) return pickupLabel;
  const minutes = Math.max(0, Math.round(pickup.diff(present).as('minutes')));
  return `Ready in ${minutes} Minutes • ${pickup.toFormat('hh:mm a')}`;
}
