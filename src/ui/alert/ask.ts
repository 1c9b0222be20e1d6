import { MODAL_PROVIDER_REF } from '../modals/useModal';
import type { AlertAction, AlertConfig } from './alertConfig';

/** A button without an answer says no. */
type Reply<Answer> = Omit<AlertAction, 'onPress'> & { answer?: Answer };

type Question<Answer> = Omit<AlertConfig, 'actions'> & { actions: Reply<Answer>[] };

/**
 * Asks the member, from a view or from plain code, and always answers: with the `answer` of the button
 * that was pressed, or with false when the alert goes in any other way. No throttle drops it.
 *
 *     if (await ask({ title, actions: [{ text: 'Keep' }, { text: 'Remove', answer: true }] })) …
 */
export async function ask<const Answer>(question: Question<Answer>): Promise<Answer | false> {
  let given: Answer | undefined;
  const actions = question.actions.map(
    ({ answer, ...button }): AlertAction => ({
      ...button,
      onPress({ closeModal }) {
        given = answer;
        closeModal();
      },
    }),
  );
  const alert = { ...question, actions, leavable: true };
  await MODAL_PROVIDER_REF.current?.forceOpenModal('Alert', alert)?.closed;
  return given ?? false;
}
