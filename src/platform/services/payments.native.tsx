import { initStripe, StripeProvider } from '@stripe/stripe-react-native';
import type { ReactElement } from 'react';
import type { Payments } from './payments.types';

export const payments: Payments = {
  initialise: initStripe,
  Provider: ({ children, ...settings }) => (
    <StripeProvider {...settings}>{children as ReactElement}</StripeProvider>
  ),
};
