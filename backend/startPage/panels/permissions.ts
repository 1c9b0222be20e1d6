/*
 * Scripts how the phone answers the app's requests for location and notifications. Each of the two
 * has its own switches, but both draw on the same list of permissions. The last chosen position is
 * kept here, because an answer about location carries the position along with it.
 */
import type { LocationScript } from '@/platform/position/location';
import type { Fix } from '@/platform/position/location.types';
import type { Script } from '@/platform/script';
import type { PushPermission } from '@/platform/services/push.types';
import { choice, element, outcomeLine, panel } from '../elements';
import { phone } from '../phone';

/**
 * `location` is a function since its script depends on the position at the time of the press; the
 * notification script is fixed.
 */
type Permission = {
  label: string;
  outcome: string;
  location: (fix?: Fix) => LocationScript;
  notifications: Script<PushPermission>;
};

// Nobody answers at once: the app takes a quick answer for none.
const reply = { status: 'granted', delay: 1000 } as const;

const allowed: Permission = {
  label: 'Allowed',
  outcome: 'allowed.',
  location: (fix) => ({ permission: 'granted', fix }),
  notifications: { permission: 'granted' },
};

const permissions: Permission[] = [
  allowed,
  {
    label: 'Not asked',
    outcome: 'the app asks after a sign-in, and gets a yes.',
    // Starts out as denied; when the app asks, the scripted reply grants it after 1000
    // milliseconds.
    location: (fix) => ({ permission: 'denied', reply, fix }),
    notifications: { permission: 'undetermined', reply },
  },
  {
    label: 'Refused',
    outcome: 'refused, and the system won’t ask again.',
    // Leaves the position out: a refused app gets `denied` in its place.
    location: () => ({ permission: 'blocked', fix: 'denied' }),
    notifications: { permission: 'denied' },
  },
  {
    label: 'Browser’s',
    outcome: 'this browser answers for the phone.',
    // An empty script also drops the position chosen on this page.
    location: () => ({}),
    notifications: {},
  },
];

/**
 * Outlives a refusal, so that going back to "Allowed" gives the app the same place again.
 */
let position: Fix | undefined;
const outcome = outcomeLine('What the member has allowed the app.');

const locationSwitches = choice('Location', permissions, (chosen) => {
  setLocation(chosen);
  outcome.tell(`Location: ${chosen.outcome}`);
});

const notificationSwitches = choice('Notifications', permissions, (chosen) => {
  setNotifications(chosen);
  outcome.tell(`Notifications: ${chosen.outcome}`);
});

function setLocation(permission: Permission) {
  locationSwitches.show(permission);
  phone.answer({ location: permission.location(position) });
}

function setNotifications(permission: Permission) {
  notificationSwitches.show(permission);
  phone.answer({ notifications: permission.notifications });
}

/** Whoever chooses a position wants the app to know it. */
export function allowLocation(fix: Fix) {
  // Stored first, because `setLocation` reads it. A move also overrides an earlier refusal, and
  // the switch shows that.
  position = fix;
  setLocation(allowed);
}

/**
 * Sets notifications alone: location gets its first answer when the position panel shows its
 * starting place.
 */
export function permissionsPanel() {
  setNotifications(allowed);
  return panel('Permissions', [
    element('div', { className: 'labelled' }, [
      'Location',
      locationSwitches.view,
      'Notifications',
      notificationSwitches.view,
    ]),
    outcome.view,
  ]);
}
