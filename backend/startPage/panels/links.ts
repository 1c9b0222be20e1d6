/*
 * Opens deep links in the phone, from preset buttons or from a text field. The field is shared
 * state: the push panel reads it through `currentLink` for the link of its message.
 */
import { button, panel, row, textForm } from '../elements';
import { phone } from '../phone';

const links = {
  Wallet: 'savora://wallet',
  Rewards: 'savora://rewards',
  'Claim an offer': 'savora://rewards?offer=OFFER504',
  Challenge: 'savora://rewards?challenge=7001',
  Restaurant: 'savora://brand/osteria-lucia',
  'Pay a bill': 'savora://pay?location=LUCIA&ticket=417',
  'Buy credit': 'savora://purchase/osteria-lucia?code=FEAST',
  'Refer a friend': 'savora://referrals',
  'Confirm Ben’s e-mail': 'savora://verify-email/confirm-ben',
};

const open = (link: string) => phone.tell({ link });
const { form, input } = textForm('Link', links.Rewards, 'Open', open);

/** The link that was opened last, or typed since. */
export const currentLink = () => input.value;

export function linksPanel() {
  const buttons = Object.entries(links).map(([label, link]) =>
    button(label, () => {
      // Assigned before opening, so that a push sent afterwards carries the same link as the
      // button pressed last.
      input.value = link;
      open(link);
    }),
  );
  return panel('Links', [row(buttons), form]);
}
