import type { HomeRoutes } from '@/shell/routes';
import type { Rows } from '../row';

export const home: Rows<HomeRoutes> = {
  _Tabs: { shows: 'Two Rivers Brewing East Village' },

  DinePreferences: { shows: 'Tell us what you like to eat.' },

  GroupDetail: {
    params: (sample) => ({ groupId: sample.group().id, brandId: sample.brand().slug }),
    shows: 'Menu, opening hours, reservations and how to pay here.',
  },

  OnlineOrder: {
    params: (sample) => ({ location: sample.location() }),
    shows: 'Order food to pick up or to have delivered.',
  },

  PendingOrder: {
    params: async (sample) => ({ transaction: await sample.transaction() }),
    shows: 'Follow your order on its way.',
  },

  ReportIssue: { shows: 'Tell us what went wrong.' },

  History: { shows: 'Your payments, orders and gifts.' },

  HistoryDetail: {
    params: async (sample) => ({ transaction: await sample.transaction() }),
    shows: 'One payment in full.',
  },

  PassMarketing: { shows: 'What a membership gives you.' },

  CashMarketing: { shows: 'Buy balance with a bonus.' },

  UniversalSettings: { shows: 'See or change your plan.' },

  Referrals: { shows: 'Invite friends, and you both earn.' },

  UniversalFAQs: { shows: 'Answers on the membership.' },

  GiftingFAQ: { shows: 'Answers on gifts.' },

  HouseAccounts: { shows: 'Your balances at single restaurants.' },
};
