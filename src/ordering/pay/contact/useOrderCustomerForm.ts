import type { Customer } from '@/ordering/order/orderState';
import { useTextInput } from '@/ui/fields/formInput';
import { validateName, validatePhoneNumber } from '@/ui/fields/validators';

export function useOrderCustomerForm(customer: Customer) {
  const country = customer.country || 'US';
  const validatePhone = (number: string) =>
    number !== '' &&
    (validatePhoneNumber(number, country) || `Phone Number is not a valid ${country} format`);
  return {
    firstName: useTextInput(customer.firstName, validateName),
    lastName: useTextInput(customer.lastName, validateName),
    phoneNumber: useTextInput(customer.phoneNumber, validatePhone),
  };
}
