import { expect, test } from 'vitest';
import type { Delivery } from '@/store/records/transaction';
import { currentStepLabel, driverLine, dropOffLabel } from './progressTexts';

test.each([
  ['the last finished step, past one that was skipped', [true, true, false, true], 'step 4'],
  ['none is finished', [false, false], 'Order received'],
])('the title: %s', (_, finishes, title) => {
  const steps = finishes.map((finished, index) => ({ label: `step ${index + 1}`, finished }));
  expect(currentStepLabel(steps)).toBe(title);
});

const at = (time: string) => `2026-03-03T${time}`;
const WAITING = 'Your driver will be assigned shortly.';
const REFUND = 'You will be refunded for this order';

test.each<[Partial<Delivery>, string, string | undefined]>([
  [{}, 'Drop-off soon', WAITING],
  [{ estimatedDropOffTime: at('18:00:30') }, 'Drop-off soon', WAITING],
  [{ estimatedDropOffTime: at('17:40') }, 'Drop-off soon', WAITING],
  [
    { estimatedDropOffTime: at('18:05:50'), driverAssignedTime: at('17:50') },
    'Drop-off ETA 5 min',
    'Your driver has been assigned.',
  ],
  [
    { droppedOffTime: at('17:58'), estimatedDropOffTime: at('18:05') },
    'Delivered at 5:58 PM',
    undefined,
  ],
  [{ status: 'failed', failedAtTime: at('17:45') }, 'Delivery failed at 5:45 PM', REFUND],
  [{ status: 'failed', estimatedDropOffTime: at('18:05') }, 'Delivery Failed', REFUND],
])('at six, a delivery with %o reads "%s"', (known, label, line) => {
  const delivery = { status: 'created', deliveryLabel: '', deliveryCharge: 5, ...known };
  expect(dropOffLabel(delivery, Date.parse(at('18:00')))).toBe(label);
  expect(driverLine(delivery)).toBe(line);
});
