import { useState } from 'react';
import { SavoraAPI } from '@/core/api/SavoraAPI';
import { useLoading } from '@/core/hooks/useLoading';
import { sessionGuard } from '@/core/session';
import { required, textOf } from '@/core/wire';
import { userSelector, useSelector } from '@/domain/selectors';
import { useTextInput } from '@/ui/fields/formInput';

export const CODE_LENGTH = 6;

/** The query of DELETE /api/v5/current_user. Without a code it asks for one. */
export type DeletionQuery = { email?: string; password: string; code?: string; token?: string };

export type DeletionReply = { token?: string };

const sendDeletion = (params: DeletionQuery) =>
  SavoraAPI().delete<DeletionReply>('/api/v5/current_user', { params });

/** The two steps that delete an account. Each tells whether it has worked, and none throws. */
export function useDeleteVerificationForm() {
  const { email } = useSelector(userSelector);
  const password = useTextInput();
  const code = useTextInput('', (text) => text.length === CODE_LENGTH);
  const [deleteToken, setDeleteToken] = useState<string>();
  const [loading, whileLoading] = useLoading();

  function attempt(step: () => Promise<unknown>): Promise<boolean> {
    const isCurrent = sessionGuard();
    return whileLoading(step).then(isCurrent, () => false);
  }

  const verifyPassword = () =>
    attempt(async () => {
      const { data } = await sendDeletion({ email, password: password.value });
      setDeleteToken(required(textOf(data.token) || undefined));
    });

  const verifyCode = () =>
    attempt(() =>
      sendDeletion({ code: code.value, token: deleteToken, email, password: password.value }),
    );

  return {
    email,
    password,
    code,
    deleteToken,
    loading,
    verifyPassword,
    verifyCode,
    resendDeletionCode: verifyPassword,
  };
}

export type DeletionForm = ReturnType<typeof useDeleteVerificationForm>;
