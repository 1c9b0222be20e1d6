import type { Payments } from './payments.types';

export const payments: Payments = {
  async initialise() {},
  Provider: ({ children }) => <>{children}</>,
};
