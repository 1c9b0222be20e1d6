import type { Hono } from 'hono';
import type { SurveyReply, SurveyRequest } from '@/account/survey/surveyQuery';
import type { Backend } from '../state';
import { forMember, refuse } from './replies';

/** How members like to dine. */
export function addSurveyRoutes(app: Hono, backend: Backend) {
  app.get(
    '/api/v5/current_user/surveys/',
    forMember(backend, (c, { surveyAnswers }) =>
      c.json({ survey: backend.state.survey, responses: surveyAnswers } satisfies SurveyReply),
    ),
  );

  app.put(
    '/api/v5/current_user/surveys/:id',
    forMember(backend, async (c, member) => {
      if (c.req.param('id') !== String(backend.state.survey.id))
        return refuse(c, 404, ['Not found', 'This survey has ended.', 'not_found']);
      const { response } = await c.req.json<SurveyRequest>();
      const slugs = new Set(Array.isArray(response) ? response.map(({ slug }) => slug) : []);
      if (slugs.size !== response?.length)
        return refuse(c, 422, ['Uh Oh', 'A question takes one answer.', 'param_response']);
      member.surveyAnswers = response;
      return c.json({});
    }),
  );
}
