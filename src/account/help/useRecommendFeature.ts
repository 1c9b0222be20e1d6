import { useState } from 'react';
import { SavoraError } from '@/core/api/errors';
import { SavoraAPI } from '@/core/api/SavoraAPI';
import { useLoading } from '@/core/hooks/useLoading';
import { useUser } from '@/domain/member/useUser';
import { device } from '@/platform/system/device';
import { useAlert } from '@/ui/alert/useAlert';
import { useBranding } from '@/ui/enterprises/appConfig';
import { NOT_SUBMITTED, type SupportReply, thanksForRequest } from './reportIssueApi';

/** POST /api/v5/feature_requests. */
export type FeatureRequest = {
  user_id?: number;
  email?: string;
  name?: string;
  feature_suggestion: string;
  app_platform: 'ios' | 'android';
  app_version: string;
  app_type: 'user';
};

type Suggestion = { userId?: number; email?: string; name?: string; text: string };

async function sendSuggestion({ userId, email, name, text }: Suggestion): Promise<SupportReply> {
  const request: FeatureRequest = {
    user_id: userId,
    email,
    name,
    feature_suggestion: text,
    app_platform: device.platformName,
    app_version: `${device.version} (${device.build})`,
    app_type: 'user',
  };
  const { data } = await SavoraAPI().post<SupportReply | null>('/api/v5/feature_requests', request);
  if (data?.success !== true) throw new SavoraError(NOT_SUBMITTED);
  return data;
}

const SHORTEST_SUGGESTION = 4;

export function useRecommendFeature(initial: { featureSuggestion?: string } = {}) {
  const user = useUser();
  const { appName } = useBranding();
  const { alert, withError } = useAlert();
  const [config, setConfig] = useState(initial);
  const [visible, setVisible] = useState(false);
  const [loading, whileLoading] = useLoading();

  /** Fails with an error that the member has been shown already. */
  async function submitFeatureSuggestion(suggestion: Suggestion) {
    const actions = [{ text: 'Done', style: 'normal' as const }];
    try {
      const reply = await whileLoading(() => sendSuggestion(suggestion));
      const { title, text } = thanksForRequest(appName);
      alert(title, text, { status: 'success', actions });
      setRecommendFeature('');
      return reply;
    } catch (failure) {
      const error = SavoraError.fromUnknown(failure);
      withError(error, { actions });
      throw error;
    }
  }

  /** Once "Submit" shows, it stays until the field is empty. */
  function setRecommendFeature(text: string) {
    setVisible((wasVisible) => text.length >= (wasVisible ? 1 : SHORTEST_SUGGESTION));
    setConfig({ featureSuggestion: text });
  }

  return {
    loading,
    visible,
    config,
    setRecommendFeature,
    submitFeatureSuggestion,
    onSubmit: () =>
      submitFeatureSuggestion({
        userId: user?.id,
        email: user?.email,
        name: user && `${user.firstName} ${user.lastName}`,
        text: config.featureSuggestion ?? '',
      }),
  };
}
