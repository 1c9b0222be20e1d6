import { now } from '@/core/clock';
import { isVersionNewer } from '@/domain/appSettings';
import { useSettings } from '@/domain/storeHooks';
import { device } from '@/platform/device';

const PAUSE = 43_200_000;

/** Whether there is a newer version to tell the member about, half a day after they last put it off. */
export function useAppUpdate() {
  const { targetVersion, lastDismissedAt } = useSettings().updateSettings;
  return {
    updateAvailable:
      isVersionNewer(targetVersion, device.version) && now() - lastDismissedAt > PAUSE,
  };
}
