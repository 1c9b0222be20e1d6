import { beforeEach, expect, test } from 'vitest';
import type { ModalRegistry } from '../modals';
import { createModalManager, type ModalManager } from '../modals/modalManager';
import { MODAL_PROVIDER_REF } from '../modals/useModal';
import type { AlertConfig } from './alertConfig';
import { ask } from './ask';

let modals: ModalManager;
beforeEach(() => {
  modals = createModalManager({ Alert: () => null } as unknown as ModalRegistry, () => {}).manager;
  MODAL_PROVIDER_REF.current = modals;
});

const askToLeave = () =>
  ask({ title: 'Leave?', actions: [{ text: 'Stay' }, { text: 'Leave', answer: 'leave' }] });

function press(text: string) {
  for (const { props, controls } of modals.getOpenModals()) {
    const { actions }: AlertConfig = props;
    actions?.find((action) => action.text === text)?.onPress?.({ ...controls, updateAlert() {} });
  }
}

test.each([
  ['a button gives its answer', () => press('Leave'), 'leave'],
  ['a button without an answer says no', () => press('Stay'), false],
  ['another alert in its place says no', () => modals.forceOpenModal('Alert'), false],
  ['a sign-out, which closes all, says no', () => modals.closeAllModals(), false],
])('%s', async (_, act, answer) => {
  const asking = askToLeave();
  act();
  expect(await asking).toBe(answer);
  expect(modals.getOpenModals().map(({ props }) => props.title)).not.toContain('Leave?');
});

test('a question right after another alert is asked', async () => {
  modals.openModal('Alert');
  const first = askToLeave();
  const second = askToLeave();
  press('Leave');
  expect([await first, await second]).toEqual([false, 'leave']);
});

test('says no where no alert can show', async () => {
  MODAL_PROVIDER_REF.current = null;
  expect(await askToLeave()).toBe(false);
});
