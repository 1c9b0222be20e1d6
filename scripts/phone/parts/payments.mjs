const labels = ['Card number', 'Expiry date', 'Security code'];

/** What stands in each phone's card field, by the labels of the browser's. */
const fields = new WeakMap();

export const views = {
  CardField: {
    labels,

    mounted({ props: { cardStyle } }, { screen, system }) {
      fields.set(screen, {});
      const colors = Object.entries(cardStyle).filter(
        ([name, value]) => /Color$/.test(name) && value,
      );
      for (const [name, color] of colors)
        if (system === 'android' && !/^#([\da-f]{6}|[\da-f]{8})$/i.test(color))
          throw new Error(`Unknown color "${color}" for the card field's ${name}`);
    },

    typed(view, screen, label, text) {
      const parts = Object.assign(fields.get(screen), { [label]: text });
      const stateOf = (part) => (parts[part] ? 'Valid' : 'Unknown');
      screen.fire(view, 'topCardChange', {
        card: {
          last4: parts['Card number']?.slice(-4) ?? null,
          complete: labels.every((part) => parts[part]),
          validExpiryDate: stateOf('Expiry date'),
          validCVC: stateOf('Security code'),
        },
      });
    },
  },
};

const failed = (message) => ({ error: { code: 'Failed', message } });

export function modules({ screen, system, fail }) {
  let settings;
  return {
    StripeSdk: {
      async initialise(given) {
        if (!given.publishableKey) fail('The card SDK ends the app without a publishable key');
        settings = given;
      },

      isPlatformPaySupported: async () => true,

      async createToken({ type, address }) {
        const [number, expiry, code] = labels.map((label) => fields.get(screen)?.[label]);
        if (type !== 'Card') return failed(`${type} type is not supported yet`);
        if (!number || !expiry || !code) return failed('Card details not complete');
        const card = [number.slice(-4), expiry.slice(0, 2), expiry.slice(-2), address.postalCode];
        return { token: { id: `tok_Visa_${card.join('_')}` } };
      },

      async createPlatformPayPaymentMethod({ googlePay, applePay }) {
        const fault =
          system === 'ios' ? applePayFault(applePay, settings) : googlePayFault(googlePay);
        return fault ? failed(fault) : { token: { id: 'tok_wallet' } };
      },
    },
  };
}

function applePayFault(sheet, settings) {
  if (!settings?.merchantIdentifier) return 'You must provide merchantIdentifier';
  if (!sheet?.cartItems?.length) return '`cartItems` cannot be empty.';
  if (!sheet.merchantCountryCode) return 'You must provide the country';
  if (!sheet.currencyCode) return 'You must provide the payment currency';
  if (sheet.cartItems.some(({ amount, paymentType }) => typeof amount !== 'string' || !paymentType))
    return 'Failed to create Apple Pay summary item.';
}

function googlePayFault(sheet) {
  if (!sheet) return 'You must provide the `googlePay` parameter.';
  // The real one cuts the fraction off without a word.
  if (!Number.isInteger(sheet.amount)) return 'The amount is no whole number of cents';
}
