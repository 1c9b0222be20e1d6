import { expect, test, vi } from 'vitest';
import { linking } from '@/platform/internet/linking';
import { openHelpPrompt } from './verificationHelp';

test('the mail app shows the reason as it was chosen', async () => {
  const open = vi.spyOn(linking, 'openLink').mockRejectedValue(new Error('No mail app'));
  await openHelpPrompt("I didn't get an email");
  expect(open).toHaveBeenCalledWith(
    'mailto:support@savora.example?subject=Email%20Verification%3A%20I%20didn%27t%20get%20an%20email',
  );
});
