/*
 * Lists the backend's members in two panels: those signed in by one press, and those whose number
 * is typed into the app by hand. Signing in moves the phone to the member's country, then restarts
 * it erased, with a stored token. Both panels draw members with the same row, so a press on the
 * name signs in from either.
 */
import type { Member } from '../../data/members';
import type { State } from '../../state';
import { button, element, outcomeLine, panel } from '../elements';
import { phone } from '../phone';
import { code, password } from '../settings';
import { travelTo } from './position';

const outcome = outcomeLine('One press signs a member in.');

/** On a new phone, which holds the member's token where the app's first versions kept it. */
function signIn({ user }: Member) {
  travelTo(user.location.country);
  // Encoded twice on purpose: the root is a JSON object whose `user` is itself a JSON string. The
  // token is the only field put there.
  const text = JSON.stringify({ user: JSON.stringify({ token: user.token }) });
  phone.start({ erase: true, saved: [{ store: 'redux:persist', key: 'persist:root', text }] });
  outcome.tell(`The phone starts anew, as ${user.first_name}’s.`);
}

/** A press copies the digits alone: the app asks for the country apart from them. */
function numberButton(number = '') {
  // Splits off `+1`, or `+6` with one more digit: `+6421000` gives `+64` and `21000`. The digits
  // alone go to the clipboard, while the label shows both.
  const [, country, digits = ''] = /^(\+1|\+6\d)(.+)/.exec(number) ?? [];
  const label = `${country} ${digits}`;
  const view = button(label, async () => {
    await navigator.clipboard.writeText(digits);
    // Reached only when the clipboard has taken the digits; the label returns after a second.
    view.textContent = 'Copied';
    setTimeout(() => view.replaceChildren(label), 1000);
  });
  return Object.assign(view, { className: 'number', title: 'Copy the number' });
}

function memberRow([name, member]: [string, Member]) {
  const { user, situation } = member;
  const fullName = `${user.first_name} ${user.last_name}`;
  const press = { ariaLabel: `Sign in as ${fullName}`, onclick: () => signIn(member) };
  return element('li', {}, [
    element('button', { type: 'button', className: 'member', ...press }, [
      element('img', { src: `/cdn/local/image/upload/w_80,h_80/people/${name}.png`, alt: '' }),
      element('b', {}, [fullName]),
      element('small', {}, [situation]),
    ]),
    numberButton(user.phone_number),
  ]);
}

export function membersPanel({ members }: State) {
  // A member with `signIn` set belongs to the other panel, so nobody is listed twice.
  const rows = Object.entries(members)
    .filter(([, member]) => !member.signIn)
    .map(memberRow);
  return panel('Members', [outcome.view, element('ul', { className: 'members' }, rows)]);
}

/** The numbers whose sign-in takes a road of its own. */
export function signInPanel({ members, newPhones }: State) {
  const rows = Object.entries(members)
    .filter(([, member]) => member.signIn)
    .map(memberRow);
  // These numbers have no member behind them yet, so their rows offer a copy but no sign-in.
  const strangers = Object.entries(newPhones).map(([number, { situation }]) =>
    element('li', { className: 'stranger' }, [
      element('small', {}, [situation]),
      numberButton(number),
    ]),
  );
  return panel('Signing in by hand', [
    element('p', {}, [
      'Copy a number into the app. The code is ',
      element('b', {}, [code]),
      ', the password ',
      element('b', {}, [password]),
      '. A number that isn’t listed signs up.',
    ]),
    element('ul', { className: 'members' }, [...rows, ...strangers]),
  ]);
}
