import type { HelpRoutes } from '@/shell/routes';
import type { Rows } from '../row';

export const help: Rows<HelpRoutes> = {
  Help: { shows: 'Answers, and how to reach us.' },

  RecommendFeature: { shows: 'Tell us what you miss.' },

  ReportIssue: [
    {
      shows: 'Select Issue',
      steps: [
        { press: 'Type of issue' },
        { press: 'Bug or crashing app' },
        { type: 'The map is blank', into: 'Tell us about your issue' },
        { press: 'Submit' },
        { see: 'Request submitted!' },
      ],
    },
    {
      member: 'jack',
      params: () => ({ issue: 'Location refuses to accept Savora' }),
      shows: 'We pass your entire transaction',
    },
  ],
};
