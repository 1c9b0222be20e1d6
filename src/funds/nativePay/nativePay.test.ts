import { createPlatformPayToken } from '@stripe/stripe-react-native';
import { expect, test, vi } from 'vitest';
import { telemetry } from '@/platform/services/telemetry';
import { checkoutTransaction } from './nativePay';

vi.mock('@/platform/services/payments', () => import('@/platform/services/payments.native'));
vi.mock('@stripe/stripe-react-native', () => ({
  initStripe: vi.fn(),
  createPlatformPayToken: vi.fn(async () => ({ error: { code: 'Canceled' } })),
  PlatformPay: { BillingAddressFormat: {}, ContactField: {}, PaymentType: {} },
}));

const checkout = {
  gratuities: [],
  overspendAmount: 19.99,
  ticket: { id: 417, name: 'Ana’s table' },
  employees: [{ pin: '8642' }],
};

test('on a phone Google Pay is told the total in cents, and Apple Pay in dollars', async () => {
  await expect(checkoutTransaction(checkout)).rejects.toThrow('Could not complete');
  expect(createPlatformPayToken).toHaveBeenLastCalledWith({
    googlePay: expect.objectContaining({ amount: 1999, currencyCode: 'USD' }),
    applePay: expect.objectContaining({
      cartItems: [expect.anything(), { label: 'Savora', amount: '19.99' }],
    }),
  });
});

test('the crash reporter learns a bill’s id, and nothing of member or staff', async () => {
  const addBreadcrumb = vi.spyOn(telemetry.crashes, 'addBreadcrumb');
  await checkoutTransaction(checkout).catch(() => {});
  const told = JSON.stringify(addBreadcrumb.mock.calls);
  expect(told).toContain('417');
  expect(told).not.toMatch(/8642|Ana/);
});
