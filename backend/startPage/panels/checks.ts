/*
 * Shows the open checks of the register chosen in the picker and offers ways to pay them. The live
 * list polls the backend, and before each reading lets the picker follow the app's own choice.
 * Presses go either to the phone, as a link or a scanned code, or to the backend, as a payment by
 * other guests.
 */
import { renderSVG } from 'uqr';
import type { Check, Register } from '../../routes/restaurantSide';
import { control } from '../control';
import { inDollars } from '../dollars';
import { button, element, outcomeLine, panel, row } from '../elements';
import { liveList, rowsOf } from '../liveList';
import { phone } from '../phone';
import { registerPicker } from './registerPicker';

/** What other guests pay of a bill at one press. */
const SHARE = 1000;

/** The checks in one restaurant's register, and the ways to get them paid. */
export function checksPanel(registers: Register[]) {
  const outcome = outcomeLine();
  // The picker has to exist before the list, which starts reading it at once. Its callback may
  // name `list` already, because it runs only when the select changes later.
  const picker = registerPicker(registers, () => list.refresh());
  const list = liveList('checks', async () => {
    await picker.followApp();
    const register = picker.chosen();
    if (!register) return [];
    return rowsOf(await control.checks(register.locationId), (check) => checkRow(register, check));
  });

  // Without `cents` the JSON body is an empty object, which stands for paying all that is due. The
  // list is refreshed before the outcome is told, so the row already shows the new amount by then.
  async function letOthersPay({ locationId }: Register, { id, number }: Check, cents?: number) {
    await control.moveBill(locationId, id, { cents });
    await list.refresh();
    const part = cents ? inDollars(cents) : 'the rest';
    return `Other guests have paid ${part} of check ${number}. The app sees it within ten seconds.`;
  }

  function showToCamera({ code, number }: Check) {
    phone.tell({ code });
    outcome.tell(`The code of check ${number} is held before the phone’s camera.`);
  }

  function checkRow(register: Register, check: Check) {
    const { number, table, name, total, due, tips } = check;
    const about = [table && `Table ${table}`, name].filter(Boolean).join(' · ');
    const paid = `Paid${tips ? `, and a tip of ${inDollars(tips)}` : ''}`;
    // With 3000 due of 5000 the row reads as 30 of 50 dollars; with nothing paid yet it shows one
    // amount.
    const open = due < total ? `${inDollars(due)} of ${inDollars(total)}` : inDollars(due);
    const item = element('li', { ariaLabel: `Check ${number}` }, [
      element('b', { className: 'checkNumber' }, [number]),
      element('small', {}, [about]),
      element('span', { className: 'amount' }, [due > 0 ? open : inDollars(total)]),
    ]);
    // A paid check keeps its row but gets no buttons and no code.
    if (due === 0) {
      item.append(element('p', { className: 'paid' }, [paid]));
      return item;
    }
    // Returns a press handler, so that one function serves both a fixed share and the whole rest.
    // A check with exactly 1000 due gets no share button, as paying all does the same.
    const others = (cents?: number) => () => outcome.report(letOthersPay(register, check, cents));
    item.append(
      row([
        button('Pay by link', () => phone.tell({ link: check.link })),
        ...(due > SHARE ? [button('Others pay $10', others(SHARE))] : []),
        button('Others pay all', others()),
      ]),
    );
    if (register.kind === 'code on the bill') item.append(codeButton(check, showToCamera));
    return item;
  }

  return panel('Open checks', [
    element('p', {}, [
      'Press ',
      element('b', {}, ['PAY']),
      ' in the app and choose a restaurant: its checks show here.',
    ]),
    ...picker.views,
    list.view,
    outcome.view,
  ]);
}

/** A real code: a real phone can scan it too. */
function codeButton(check: Check, onPress: (check: Check) => void) {
  // The SVG is escaped because characters such as `#` would cut a data address short.
  const src = `data:image/svg+xml,${encodeURIComponent(renderSVG(check.code, { border: 2 }))}`;
  const name = `Scan the code of check ${check.number}`;
  return element(
    'button',
    { type: 'button', className: 'code', title: name, onclick: () => onPress(check) },
    [element('img', { src, alt: name })],
  );
}
