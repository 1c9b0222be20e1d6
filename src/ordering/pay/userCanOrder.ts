import { validatePhoneNumber } from '@/ui/fields/validators';
import type { Customer } from '../order/orderState';

/** Whether the restaurant or the courier could reach the customer. */
export function userCanOrder(customer: Partial<Customer> | undefined): boolean {
  const { email, firstName, lastName, phoneNumber = '', country } = customer ?? {};
  const isNamed = Boolean(email && firstName && lastName);
  return isNamed && validatePhoneNumber(phoneNumber, country || 'US');
}
