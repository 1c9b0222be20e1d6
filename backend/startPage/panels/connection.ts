/*
 * Switches the app between kinds of connection by replacing the backend's whole list of faults.
 * Buttons, outcome line and the phone's status bar are set together in `show` and its callers, so
 * they agree. The switches live at module level, which lets a reset elsewhere update them through
 * `showConnection`.
 */
import type { Fault } from '../../control';
import { control } from '../control';
import { choice, outcomeLine, panel } from '../elements';
import { phone } from '../phone';

type Connection = { label: string; status: string; faults: Fault[]; outcome: string };

const good: Connection = {
  label: 'Good',
  status: 'Online',
  faults: [],
  outcome: 'Every request is answered at once.',
};

const connections: Connection[] = [
  good,
  {
    label: 'Slow',
    status: 'Slow network',
    faults: [{ path: '*', delay: 3000 }],
    outcome: 'Every answer takes three seconds.',
  },
  {
    label: 'None',
    status: 'No connection',
    faults: [{ path: '*', answer: 'cut off' }],
    outcome: 'The app goes on with what it knows. Try “Claim an offer”.',
  },
  {
    label: 'Server fails',
    status: 'Server fails',
    faults: [{ path: '/api/*', status: 500 }],
    outcome: 'Every answer is an error. Try “Claim an offer”.',
  },
  {
    label: 'Region blocked',
    status: 'Region blocked',
    faults: [
      { path: '/health', status: 403 },
      { path: '/api/*', status: 403 },
    ],
    outcome: 'The backend refuses this network, as it does a VPN.',
  },
];

const outcome = outcomeLine();
const switches = choice('Connection', connections, (chosen) => outcome.report(connect(chosen)));

/**
 * `undefined` means faults that match no entry: no button is pressed and the signal counts as
 * poor.
 */
function show(connection: Connection | undefined) {
  switches.show(connection);
  phone.statusBar.connection.textContent = connection?.status ?? 'Other faults';
  phone.statusBar.connection.className = connection === good ? 'signal' : 'signal poor';
}

/**
 * The faults go first: if the backend refuses them, the switches still show the former connection.
 * The phone is woken only once the new faults are in force.
 */
async function connect(connection: Connection): Promise<string> {
  await control.setFaults(connection.faults);
  show(connection);
  phone.wake();
  return connection.outcome;
}

/** The backend keeps its faults when this page is loaded again. */
export function showConnection(faults: Fault[]) {
  // Compares as text, so the order of faults and of their keys counts. An empty list finds `good`;
  // one more fault than an entry has finds nothing.
  const current = connections.find((one) => JSON.stringify(one.faults) === JSON.stringify(faults));
  show(current);
  outcome.view.textContent = current?.outcome ?? 'The backend has faults that were set elsewhere.';
}

export function connectionPanel(faults: Fault[]) {
  showConnection(faults);
  return panel('Connection', [switches.view, outcome.view]);
}
