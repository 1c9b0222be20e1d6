import type { ComposeMessage } from './sms.types';

export const composeMessage: ComposeMessage = async () => false;
