import { act } from 'react';
import type { ModalName, ModalRegistry } from '@/ui/modals';
import { createModalManager, type ModalManager } from '@/ui/modals/modalManager';
import { pass } from './inProcess';

const names: ModalName[] = ['Alert', 'GiftCreated', 'Pay', 'PaySuccess', 'RedeemingModal'];

/** For a test in Node: the app's modals, of which nothing is drawn. */
export function modalsInProcess() {
  const registry = Object.fromEntries(names.map((name) => [name, () => null]));
  return createModalManager(registry as unknown as ModalRegistry, () => {});
}

/** What the member reads, and closes, within some seconds. */
export async function readNews({ getOpenModals }: ModalManager, seconds = 5) {
  const news = [];
  for (let left = seconds; left > 0; left -= 1) {
    await act(() => pass(1000));
    for (const entry of getOpenModals()) {
      news.push(entry);
      entry.controls.closeModal();
    }
  }
  return news;
}
