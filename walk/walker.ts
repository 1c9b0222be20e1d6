import type { BackendControl } from '../backend/controlClient';
import type { Guide } from './guide';
import type { Setting, Step } from './row';
import type { Stop } from './stops';

/** Works the app, in a browser or on a made-up phone. What isn't there in time makes it throw. */
export type Walker = {
  start(member: string | null): Promise<void>;
  ask(question: keyof Guide, title: string): Promise<unknown>;
  until(what: string, holds: () => Promise<unknown>): Promise<void>;
  /** Covered texts don't count. */
  shows(text: string): Promise<boolean>;
  press(label: string): Promise<void>;
  type(text: string, label: string): Promise<void>;
  /** Waits for the requests that are under way, and for what their replies draw. */
  settle(): Promise<void>;
};

/** These prompts open by themselves, and would cover what the row is about. */
const withoutPrompts = { enable_booking_assistant_modal: false, welcome_back_modal: false };

export async function openStop(stop: Stop, walker: Walker, backend: BackendControl) {
  const { title, shows, leadsOn } = stop;
  await startApp(stop, walker, backend);

  const isStale = stop.path && !leadsOn && (await walker.shows(shows));
  if (isStale && !(await walker.ask('isOpen', title)))
    throw new Error(`"${shows}" shows before the route is open: the row needs another text`);

  await walker.ask('open', title);
  await see(shows, walker);
  await walker.settle();
  await see(shows, walker);
  if (!leadsOn) await walker.until(`${title} is on top`, () => walker.ask('isOpen', title));
}

export async function startApp(setting: Setting, walker: Walker, backend: BackendControl) {
  const { member = 'ana', flags, state, faults = [] } = setting;
  if (member)
    await backend.change({ members: { [member]: { flags: { ...withoutPrompts, ...flags } } } });
  if (state) await backend.change(state);
  for (const fault of faults) await backend.fail(fault);
  await walker.start(member);
  await walker.until('the app has started', () => walker.ask('hasStarted', ''));
}

/** For up to a second the app takes another press for the second half of a double tap. */
const BETWEEN_PRESSES = 1100;

export async function takeSteps(steps: Step[], walker: Walker) {
  let pause: Promise<void> | undefined;
  async function press(label: string) {
    await pause;
    await walker.press(label);
    pause = new Promise((resolve) => setTimeout(resolve, BETWEEN_PRESSES));
  }

  for (const [index, step] of steps.entries()) {
    // A new text is looked for at once: a toast may be gone before all has settled.
    const next = steps[index + 1];
    const bringsText = !('see' in step) && next && 'see' in next && !(await walker.shows(next.see));
    if ('see' in step) await see(step.see, walker);
    else if ('press' in step) await press(step.press);
    else await walker.type(step.type, step.into);
    if (!bringsText) await walker.settle();
  }
}

const see = (text: string, walker: Walker) =>
  walker.until(`"${text}" shows`, () => walker.shows(text));

export async function checkCalls(backend: BackendControl) {
  const unknown = (await backend.requests('/api/*')).find(({ isUnknown }) => isUnknown);
  if (unknown) throw new Error(`The backend has no ${unknown.method} ${unknown.path}`);
}
