/*
 * Offers three ways back: restarting the app, ending its session, and resetting backend and phone
 * together. Ending a session works through a fault that refuses one heartbeat, and then watches
 * the backend's list to learn whether it was used.
 */
import type { Fault } from '../../control';
import { control } from '../control';
import { button, outcomeLine, panel, row } from '../elements';
import { phone } from '../phone';
import { showConnection } from './connection';

const expiry: Fault = { path: '/api/v5/current_user/heartbeat', status: 401, times: 1 };

/** The app learns of it from its next heartbeat, which only a signed-in app sends. */
async function endSession(): Promise<string> {
  // Put in front, with the faults already set kept behind it.
  await control.setFaults([expiry, ...(await control.faults())]);
  phone.wake();
  // Looks 25 times, 200 milliseconds apart: about five seconds. The fault's absence is taken as
  // the sign that a heartbeat has met it.
  for (let turn = 0; turn < 25; turn++) {
    await new Promise((resolve) => setTimeout(resolve, 200));
    if (!(await control.faults()).some(isExpiry))
      return 'The backend has refused the token: the member is signed out.';
  }
  // Left in place, it would end the session of whoever signs in next.
  await control.setFaults((await control.faults()).filter((fault) => !isExpiry(fault)));
  return 'Nobody is signed in.';
}

/**
 * Compares fields, because the faults read back are new objects parsed from JSON.
 */
const isExpiry = ({ path, status }: Fault) => path === expiry.path && status === expiry.status;

async function reset(): Promise<string> {
  await control.reset();
  // An empty list selects the good connection again.
  showConnection([]);
  phone.start({ erase: true });
  return 'The backend is as at its start, and the phone is new.';
}

export function startOverPanel() {
  const outcome = outcomeLine();
  const buttons = [
    button('Restart the app', () => {
      phone.start();
      outcome.tell('The app starts again, with all that it has saved.');
    }),
    button('End the session', () => {
      outcome.tell('Waiting for the app’s next heartbeat …');
      outcome.report(endSession());
    }),
    button('Reset everything', () => outcome.report(reset())),
  ];
  return panel('Start over', [row(buttons), outcome.view]);
}
