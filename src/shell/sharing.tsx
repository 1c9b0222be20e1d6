import { haptics } from '@/platform/display/haptics';
import type { HapticKind } from '@/platform/display/haptics.types';
import { clipboard } from '@/platform/sharing/clipboard';
import { shareSheet } from '@/platform/sharing/shareSheet';
import type { Shared } from '@/platform/sharing/shareSheet.types';
import { showToast } from '@/ui/feedback/toast';
import { CopyIcon } from '@/ui/icons/things';
import { getTheme } from '@/ui/theme';

const showCopied = () =>
  showToast('Copied to clipboard', {
    icon: <CopyIcon fill={getTheme().fontColor} style={{ marginRight: 6 }} />,
  });

/** Puts a link or a code on the clipboard, and tells the member how that went. */
export async function copyLink(text: string, haptic: HapticKind = 'impactMedium'): Promise<void> {
  haptics.trigger(haptic);
  await clipboard.copy(text).then(showCopied, () => showToast('Unable to copy'));
}

/** Opens the share sheet. False when that fails, which the member is told. */
export async function share(shared: Shared): Promise<boolean> {
  const outcome = await shareSheet.open(shared).catch(() => undefined);
  if (outcome === 'copied') showCopied();
  if (!outcome) showToast('Unable to share');
  return outcome !== undefined;
}
