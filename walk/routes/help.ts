import type { HelpRoutes } from '@/shell/routes';
import type { Rows } from '../row';

export const help: Rows<HelpRoutes> = {
  Help: {
    shows: 'Support & Help',
    steps: [{ press: 'Why is my balance $0?' }, { see: 'move the credit to your account' }],
  },

  RecommendFeature: {
    shows: 'Recommend a feature',
    steps: [
      { type: 'Split the bill', into: 'Tell us about your feature idea' },
      { press: 'Submit' },
      { see: 'Request submitted!' },
    ],
  },

  ReportIssue: [
    {
      shows: 'Select Issue',
      steps: [
        { press: 'Type of issue' },
        { press: 'Issue closing dine-in bill' },
        { press: 'Select location' },
        { type: 'Lucia', into: 'Search name or zip code' },
        { press: 'Osteria Lucia, ' },
        { type: 'The bill is still open', into: 'Tell us about your issue' },
        { press: 'Submit' },
        { see: 'Request submitted!' },
      ],
    },
    {
      member: 'jack',
      params: () => ({ issue: 'Location refuses to accept Savora' }),
      shows: 'We pass your entire transaction',
      steps: [
        { type: 'They sent me away', into: 'Tell us about your issue' },
        { press: 'Submit' },
        { see: 'We’ll reach out to the owner' },
      ],
    },
  ],
};
