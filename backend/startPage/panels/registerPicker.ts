/*
 * Lets the tester choose a restaurant, grouped by how one pays there, and tells the steps to take
 * in the app. The choice can also come from the app: `followApp` finds its latest payment request
 * and selects that restaurant. Callers run it before they read `chosen`.
 */
import type { Register } from '../../routes/restaurantSide';
import { control } from '../control';
import { button, element, row } from '../elements';
import { moveTo } from './position';

/** For each kind of register its name, and what the member does there after choosing it. */
const ways: Record<Register['kind'], [name: string, steps: string]> = {
  table: ['By check number', 'type a check’s number'],
  prefixes: ['By a number with a prefix', 'pick how the number begins, and type the rest'],
  counter: ['From a list', 'pick a check from the list'],
  'code on the bill': ['By a code on the bill', 'press a check’s code here to scan it'],
  'code on the phone': ['By a code on the phone', 'pick a way to pay, then scan the code below'],
  typed: ['By typing the amount', 'type any amount'],
  'typed, with gratuity': ['Typed, with a gratuity', 'type any amount'],
  'typed, with hidden gratuity': ['Typed, with a hidden gratuity', 'type any amount'],
  unsupported: ['Not in the app', 'read that it takes no payments'],
  'unsupported, with notice': ['Not in the app, with a notice', 'read how it wants to be paid'],
};

const optionOf = ({ locationId, name, keepsTabs }: Register) =>
  element('option', { value: String(locationId) }, [keepsTabs ? `${name} (tabs)` : name]);

/** The app reads this when a member chooses where to pay. */
const PAYMENT_SETUP = '/api/v6/app/locations/*/payment';

/** Restaurants by their way of paying. The one that the member chooses in the app joins them. */
export function registerPicker(known: Register[], onChoose: () => void) {
  const registers = new Map<string, Register>();
  // The order of `ways` is the order of the groups in the select.
  const groups = new Map(
    Object.entries(ways).map(([kind, [label]]) => [kind, element('optgroup', { label })]),
  );
  const select = element('select', { ariaLabel: 'Restaurant' }, [...groups.values()]);
  const steps = element('p');
  const chosen = () => registers.get(select.value);
  // The last request acted upon, as location and time.
  let followed: string | undefined;

  function add(register: Register) {
    const id = String(register.locationId);
    // A known register gets no second option, but its data below is replaced by the newer.
    if (!registers.has(id)) groups.get(register.kind)?.append(optionOf(register));
    registers.set(id, register);
  }

  function show(register: Register | undefined) {
    if (!register) return;
    const { locationId, name, kind, keepsTabs } = register;
    select.value = String(locationId);
    // A register of kind `table` that keeps tabs reads "open a tab, or type a check’s number".
    const way = `${keepsTabs ? 'open a tab, or ' : ''}${ways[kind][1]}`;
    steps.replaceChildren('At ', element('b', {}, [name]), `: ${way}.`);
  }

  async function followApp() {
    const [request] = await control.latestRequests(1, PAYMENT_SETUP);
    // The id is the last part but one: `/api/v6/app/locations/12/payment` gives `12`.
    const locationId = request?.path.split('/').at(-2);
    // The same request is seen at every poll. Skipping it keeps a restaurant picked by hand from
    // being overridden; the time lets a new visit to the same one count again.
    if (!locationId || `${locationId} ${request?.time}` === followed) return;
    // Noted before waiting for the register, so that an overlapping refresh doesn't ask for it
    // too.
    followed = `${locationId} ${request?.time}`;
    const register = await control.register(locationId);
    add(register);
    // Setting the select from code fires no change event, so this doesn't set off another refresh.
    show(register);
  }

  function goThere() {
    const { name, country, latitude, longitude } = chosen() ?? {};
    if (name && country && latitude && longitude)
      moveTo({ label: name, name, country, fix: { latitude, longitude } });
  }

  // The options must be there first: a select can't take a value it has no option for.
  known.forEach(add);
  show(known[0]);
  select.onchange = () => {
    show(chosen());
    onChoose();
  };
  return {
    views: [row([select, button('Take the phone there', goThere)]), steps],
    chosen,
    followApp,
  };
}
