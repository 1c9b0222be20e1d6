import { config } from '@/core/config';
import { linking } from '@/platform/internet/linking';

/** Escapes all that isn't a letter, a digit or one of "-._~", apostrophes too. For plain English. */
export const customEncodeURIComponent = (text: string) =>
  text.replaceAll(
    /[^\w.~-]/g,
    (character) => `%${character.charCodeAt(0).toString(16).toUpperCase().padStart(2, '0')}`,
  );

/** Begins an e-mail to our support about a verification that doesn't get on. */
export async function openHelpPrompt(reason: string): Promise<void> {
  const subject = customEncodeURIComponent(`Email Verification: ${reason}`);
  await linking.openLink(`mailto:${config.SUPPORT_EMAIL}?subject=${subject}`).catch(() => {});
}
