import { useReducer } from 'react';
import { isUnanswered } from '@/core/api/errors';
import { SavoraAPI } from '@/core/api/SavoraAPI';
import { useLoading } from '@/core/hooks/useLoading';
import { sessionGuard } from '@/core/session';
import { required, textOf } from '@/core/wire';
import { userSelector, useSelector } from '@/domain/selectors';
import { useAlert } from '@/ui/alert/useAlert';
import { type TextInputRecord, useTextInput } from '@/ui/fields/formInput';
import { type DeletionEvent, deletionAfter } from './deletion';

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
  const [{ proof, refusal }, tell] = useReducer(deletionAfter, {});
  const [loading, whileLoading] = useLoading();
  const { withError } = useAlert();

  function attempt(step: () => Promise<unknown>, failure: DeletionEvent): Promise<boolean> {
    const isCurrent = sessionGuard();
    return whileLoading(step).then(isCurrent, (reason) => {
      // What couldn't be checked doesn't pass for wrong.
      if (!isUnanswered(reason)) tell(failure);
      else if (isCurrent()) withError(reason);
      return false;
    });
  }

  // The field may have been changed while its password was on the way.
  const sent = { email, password: proof?.password ?? password.value };

  async function sendPassword() {
    const { data } = await sendDeletion(sent);
    const token = required(textOf(data.token) || undefined);
    tell({ type: 'passwordAccepted', password: sent.password, token });
  }

  function sendCode() {
    tell({ type: 'codeSent' });
    return sendDeletion({ code: code.value, token: proof?.token, ...sent });
  }

  const verifyPassword = () => attempt(sendPassword, { type: 'passwordRefused' });
  const verifyCode = () => attempt(sendCode, { type: 'codeRefused' });

  const withRefusal = (field: TextInputRecord) => ({
    ...field,
    onChangeValue(text: string) {
      field.onChangeValue(text);
      tell({ type: 'typed' });
    },
    invalid: refusal !== undefined,
    validationError: refusal,
  });

  return {
    email,
    password: withRefusal(password),
    code: withRefusal(code),
    deleteToken: proof?.token,
    loading,
    verifyPassword,
    verifyCode,
    resendDeletionCode: verifyPassword,
  };
}

export type DeletionForm = ReturnType<typeof useDeleteVerificationForm>;
