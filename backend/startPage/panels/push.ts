/*
 * Sends a push message to the phone and shows the notification when the app raises one. Sending
 * and showing are separate: `show` runs only when the phone reports a notification, and a press
 * hands that same notification back.
 */
import type { PhoneNotification, PushMessage } from '@/platform/services/push.types';
import { element, outcomeLine, panel, textForm } from '../elements';
import { phone } from '../phone';
import { currentLink } from './links';

const outcome = outcomeLine('A press on it opens the link above.');
const banner = element('button', { type: 'button', className: 'notification' });

const SHOWN_FOR = 10_000;
let hiding: ReturnType<typeof setTimeout> | undefined;

function send(body: string) {
  // The link is read when sending; changing the field later doesn't affect this message.
  const push: PushMessage = {
    notification: { title: 'Savora', body },
    data: { notification_id: '1', click_action: currentLink() },
  };
  phone.tell({ push });
  outcome.tell('Sent. It shows only to a member who allows notifications.');
}

function show(notification: PhoneNotification) {
  banner.replaceChildren(element('b', {}, [notification.title ?? '']), notification.body ?? '');
  banner.onclick = () => {
    banner.remove();
    phone.tell({ press: notification });
  };
  phone.screen.append(banner);
  // One banner serves all notifications. Without this, the timer of an earlier one would take a
  // newer one away early.
  clearTimeout(hiding);
  hiding = setTimeout(() => banner.remove(), SHOWN_FOR);
  outcome.tell('It has arrived. A press on it opens its link.');
}

export function pushPanel() {
  phone.listen('notification', show);
  const { form } = textForm('Message', 'Ten dollars off your next dinner', 'Send', send);
  return panel('Push message', [form, outcome.view]);
}
