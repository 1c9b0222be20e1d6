import { wait } from '@/core/async';
import { NavigationRef } from '@/core/navigation';
import { DEEP_LINKS_REF } from '@/shell/deepLinks';

/** A link that waits for the network longer than this opens in the started app. */
const PATIENCE = 30_000;

const shownKey = () => NavigationRef.current?.getCurrentRoute()?.key;

/** Opens what the link that started the app names. False: the usual start goes on. */
export async function followLaunchLink(): Promise<boolean> {
  const links = DEEP_LINKS_REF.current;
  const link = await links?.getInitialDeepLink();
  if (!links || !link) return false;
  const start = shownKey();
  try {
    await Promise.race([links.handleDeepLink(link), wait(PATIENCE)]);
  } catch {
    return false;
  }
  // Some links only show an alert or do something: the app still has to start.
  return shownKey() !== start;
}
