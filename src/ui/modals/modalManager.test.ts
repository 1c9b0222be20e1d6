/*
 * Drives the modal manager without React. `mount` plays the view's part by handing a fake sheet to
 * the topmost modal, and `open` reads back the names in opening order. The list of open modals and
 * the one-second limit of `openModal` live inside a manager, so each test gets a new one and a
 * clock set by hand.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { setClock } from '@/core/clock';
import type { ModalName, ModalRegistry } from '.';
import { createModalManager } from './modalManager';

const registry = { Alert: () => null, Pay: () => null, Menu: () => null };
const name = (text: keyof typeof registry | 'Unknown' | 'constructor') => text as ModalName;

let { manager } = createModalManager({} as ModalRegistry, () => {});
const open = () => manager.getOpenModals().map(({ type }) => type);

/** Mounts the latest modal, as its view does. */
function mount() {
  const sheet = { open: vi.fn(), close: vi.fn() };
  manager.getOpenModals().at(-1)?.controls.modalRef(sheet);
  return sheet;
}

beforeEach(() => {
  setClock(1_000_000);
  manager = createModalManager(registry as unknown as ModalRegistry, () => {}).manager;
});
afterEach(() => setClock());

test('the first handle opens a modal, and it leaves when its sheet has closed', async () => {
  const entry = manager.forceOpenModal(name('Pay'));
  const sheet = mount();
  // This second handle is ignored, since the entry already has a `ref`; the first sheet is still
  // the one that closes.
  mount();
  expect(sheet.open).toHaveBeenCalledTimes(1);

  const callback = vi.fn();
  entry?.controls.closeModal(callback);
  expect(sheet.close).toHaveBeenCalledTimes(1);
  expect(callback).toHaveBeenCalled();
  // With a sheet attached, closing only asks it to slide away. The entry stays until `onClose`
  // removes it.
  expect(open()).toEqual(['Pay']);
  // What a modal tells counts as read from the press on.
  expect(await entry?.closing).toBe(true);
  entry?.controls.onClose();
  expect(open()).toEqual([]);
});

test('a modal without a handle leaves at once', () => {
  const entry = manager.forceOpenModal(name('Pay'), { id: 'pay' });
  manager.closeModal('pay');
  expect(entry?.id).toBe('pay');
  expect(open()).toEqual([]);
});

test('one of the same name takes the place of the open one, and others stay', () => {
  manager.forceOpenModal(name('Pay'));
  mount();
  const first = manager.forceOpenModal(name('Alert'), { id: 'same' });
  const sheet = mount();
  // The first Alert has a sheet, so it is still in the list while its successor is added: two
  // entries with one id but different keys.
  manager.forceOpenModal(name('Alert'), { id: 'same' });
  expect(sheet.close).toHaveBeenCalled();
  expect(open()).toEqual(['Pay', 'Alert', 'Alert']);

  // The one that is still closing goes, not the new one of the same id.
  first?.controls.onClose();
  expect(open()).toEqual(['Pay', 'Alert']);
  // Only the first Alert was ever mounted, so a missing `ref` proves that the newer one is left.
  expect(manager.getOpenModals().at(-1)?.ref).toBeUndefined();
});

test('within a second only the first opens, whatever the names', () => {
  manager.openModal(name('Pay'));
  setClock(1_000_300);
  manager.openModal(name('Menu'));
  expect(open()).toEqual(['Pay']);
  // Exactly 1000 ms after Pay opened. The call dropped at 300 ms didn't start the second anew, or
  // this one would be dropped too.
  setClock(1_001_000);
  manager.openModal(name('Menu'));
  expect(open()).toEqual(['Pay', 'Menu']);
});

test('closes all in spite of one that fails', async () => {
  manager.forceOpenModal(name('Pay'));
  mount().close.mockImplementation(() => {
    throw new Error('broken');
  });
  // Menu has no sheet and is removed at once, while Pay's sheet throws and so its entry stays.
  manager.forceOpenModal(name('Menu'));
  await manager.closeAllModals();
  expect(open()).toEqual(['Pay']);
  expect(manager.isOpen(name('Menu'))).toBe(false);
});

// Every object inherits `constructor`, so a plain lookup in the registry would find something;
// only own names count.
test.each(['Unknown', 'constructor'] as const)('refuses the unregistered name %s', (text) => {
  expect(manager.forceOpenModal(name(text))).toBeUndefined();
  expect(open()).toEqual([]);
});
