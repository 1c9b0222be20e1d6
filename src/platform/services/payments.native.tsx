import {
  createPlatformPayToken,
  initStripe,
  isPlatformPaySupported,
  PlatformPay,
  StripeProvider,
} from '@stripe/stripe-react-native';
import type { ReactElement } from 'react';
import type { Payments } from './payments.types';

const { BillingAddressFormat, ContactField, PaymentType } = PlatformPay;

/**
 * Without a key the SDK ends the app: a development build on iOS at its start, Android at the first
 * digit of a card. One that nobody has issued is only refused when it is used.
 */
const withKey = <Given extends { publishableKey: string }>(settings: Given): Given => ({
  ...settings,
  publishableKey: settings.publishableKey || 'pk_test_none',
});

export const payments: Payments = {
  initialise: (settings) => initStripe(withKey(settings)),
  Provider: ({ children, ...settings }) => (
    <StripeProvider {...withKey(settings)}>{children as ReactElement}</StripeProvider>
  ),
  isWalletSupported: (testEnv) => isPlatformPaySupported({ googlePay: { testEnv } }),

  async createWalletToken({ lines, merchantName, isTestEnvironment, ...region }) {
    const { token } = await createPlatformPayToken({
      googlePay: {
        ...region,
        merchantName,
        testEnv: isTestEnvironment,
        // Google Pay counts in whole cents, Apple Pay in dollars.
        amount: Math.round(Number(lines.at(-1)?.amount) * 100),
        billingAddressConfig: {
          format: BillingAddressFormat.Full,
          isRequired: true,
          isPhoneNumberRequired: false,
        },
      },
      applePay: {
        ...region,
        cartItems: lines.map((line) => ({ ...line, paymentType: PaymentType.Immediate })),
        requiredBillingContactFields: [
          ContactField.Name,
          ContactField.EmailAddress,
          ContactField.PostalAddress,
        ],
      },
    });
    return token?.id;
  },
};
