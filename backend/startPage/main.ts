/*
 * Builds the page around the phone, or sends a narrow window straight to the app. It first reads
 * the backend's state, faults and registers, then hands them to the panels that need them. Panels
 * talk to the backend through `control` and to the app through `phone`.
 */
import { control } from './control';
import { element, tabs } from './elements';
import { checksPanel } from './panels/checks';
import { connectionPanel } from './panels/connection';
import { linksPanel } from './panels/links';
import { membersPanel, signInPanel } from './panels/members';
import { permissionsPanel } from './panels/permissions';
import { positionPanel } from './panels/position';
import { pushPanel } from './panels/push';
import { requestsPanel } from './panels/requests';
import { startOverPanel } from './panels/startOver';
import { waitingPanel } from './panels/waiting';
import { phone } from './phone';
import { appAddress } from './settings';

/** The app in a phone: who can use it at its left, what can happen to it at its right. */
async function showPage() {
  // The three reads run side by side. If one fails, no column is drawn and the page shows just the
  // error's message.
  const [state, faults, registers] = await Promise.all([
    control.state(),
    control.faults(),
    control.registers(),
  ]);
  const header = element('header', {}, [
    element('h1', {}, ['Savora']),
    element('p', {}, ['The app in a made-up city. Nothing is real: try anything.']),
  ]);
  document.body.append(
    element('div', { className: 'column people' }, [
      header,
      membersPanel(state),
      signInPanel(state),
    ]),
    phone.view,
    element(
      'div',
      { className: 'column switches' },
      tabs({
        'The restaurant': [checksPanel(registers), waitingPanel()],
        'The phone': [
          connectionPanel(faults),
          positionPanel(),
          permissionsPanel(),
          linksPanel(),
          pushPanel(),
          startOverPanel(),
          requestsPanel(),
        ],
      }),
    ),
  );
  // Comes last, since building the panels above already gives the phone its position, its
  // permissions and a listener for notifications.
  phone.start();
}

// A phone needs no picture of a phone.
if (innerWidth < 700) location.replace(appAddress);
else showPage().catch(({ message }: Error) => document.body.append(element('p', {}, [message])));
