import type { HelpRoutes } from '@/shell/routes';
import type { Rows } from '../row';

export const help: Rows<HelpRoutes> = {
  Help: { shows: 'Answers, and how to reach us.' },

  RecommendFeature: { shows: 'Tell us what you miss.' },

  ReportIssue: { shows: 'Tell us what went wrong.' },
};
