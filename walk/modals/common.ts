import { type ModalRows, ON_HOME } from '../row';

export const common = {
  Alert: {
    params: () => ({ status: 'error', title: 'Uh Oh', body: 'The kitchen has closed.' }),
    shows: 'The kitchen has closed.',
    steps: [{ press: 'Done' }, { see: ON_HOME }],
  },

  ContextMenu: {
    params: () => ({ actions: [{ label: 'Call the restaurant', onPress() {} }] }),
    shows: 'Call the restaurant',
  },

  ExternalBrowser: {
    params: () => ({ url: 'https://www.savora.example/policies', title: 'Our policies' }),
    shows: 'Our policies',
  },
} satisfies Partial<ModalRows>;
