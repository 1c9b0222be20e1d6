import { expect, test, vi } from 'vitest';
import { renderHook } from '@/core/hooks/renderHook';
import { useTipChoice } from './useTipChoice';

vi.mock('react-native', () => ({ Keyboard: { dismiss() {} } }));

/** A page on which 20 % is proposed, and what it makes of the tip. */
function openPage(tipAmount?: number) {
  let tip = tipAmount;
  let tipShare: number | undefined;
  const presetOf = (dollars: number) => ({
    label: '20%',
    value: dollars * 0.2,
    share: 0.2,
    default: true,
  });
  const bill = (dollars: number) => ({
    presets: [presetOf(dollars)],
    tipAmount: tip,
    tipShare,
    onChangeText(amount?: number, share?: number) {
      tip = amount;
      tipShare = share;
    },
    billAmount: dollars,
  });
  const page = renderHook(useTipChoice, bill(50));
  return {
    ...page,
    drawFor: (dollars: number) => page.render(bill(dollars)),
    pressPreset: (dollars: number) => page.latest().choosePreset(presetOf(dollars)),
    tip: () => tip,
    share: () => tipShare,
  };
}

test('the tip that a page proposes follows the bill, and goes with the page', () => {
  const { drawFor, unmount, tip, share } = openPage();
  expect(tip()).toBe(10);
  // It follows the bill also after a restart, when the page takes it for the member's choice.
  expect(share()).toBe(0.2);
  drawFor(10);
  expect(tip()).toBe(2);
  unmount();
  expect(tip()).toBeUndefined();
});

test('the member’s own tip stays', () => {
  const { latest, drawFor, unmount, tip } = openPage();
  latest().setTip(7);
  drawFor(10);
  unmount();
  expect(tip()).toBe(7);
  expect(openPage(7).tip()).toBe(7);
});

test('the proposed percentage is the member’s own once it is pressed', () => {
  const { drawFor, pressPreset, unmount, tip } = openPage();
  drawFor(50);
  pressPreset(50);
  unmount();
  expect(tip()).toBe(10);
});
