import type { Hono } from 'hono';
import type { SupportReply, SupportRequest } from '@/account/help/reportIssueApi';
import type { FeatureRequest } from '@/account/help/useRecommendFeature';
import type { Backend } from '../state';
import { forMember, refuse } from './replies';

/** Of a photo only its size is kept, in bytes. */
export type SupportTicket = Omit<SupportRequest, 'photo'> & {
  photo?: { type: string; fileName: string; size: number };
};

export function addSupportRoutes(app: Hono, backend: Backend) {
  // For anybody: the app may crash before the sign-in.
  app.post('/api/v5/support_requests', async (c) => {
    const { photo, ...request } = await c.req.json<SupportRequest>();
    if (!request.issue_type || !request.notes)
      return refuse(c, 422, ['Uh Oh', 'Please tell us about your issue.', 'invalid_request']);
    backend.state.supportTickets.push({
      ...request,
      photo: photo && {
        type: photo.type,
        fileName: photo.fileName,
        size: Buffer.from(photo.base64, 'base64').length,
      },
    });
    return c.json({ success: true } satisfies SupportReply);
  });

  app.post(
    '/api/v5/feature_requests',
    forMember(backend, async (c) => {
      backend.state.featureRequests.push(await c.req.json<FeatureRequest>());
      return c.json({ success: true } satisfies SupportReply);
    }),
  );
}
