import { now } from '@/core/clock';
import { openOutsideLink } from '@/core/links';
import { convertUniversalToLocalLink } from '@/core/webAppLinks';
import { isVersionNewer } from '@/domain/appSettings';
import { selectSettings, useSelector } from '@/domain/selectors';
import { device } from '@/platform/system/device';
import { type SettingsState, setDeepLinkCache, setUpdateSettings } from '@/store/settingsSlice';
import { store } from '@/store/store';

/** How long an update is put off, in milliseconds. */
const PAUSE = 43_200_000;

/** How long a link waits for the member to decide about an update. */
const LINK_LIFETIME = 3_600_000;

/** Whether there is a newer version that the member hasn't put off in the last twelve hours. */
const isUpdateDue = ({ updateSettings: { targetVersion, lastDismissedAt } }: SettingsState) =>
  isVersionNewer(targetVersion, device.version) && now() - lastDismissedAt > PAUSE;

const isLinkPending = ({ deepLink }: SettingsState) =>
  deepLink !== undefined && now() - deepLink.lastUpdatedAt <= LINK_LIFETIME;

/** The link that waits. It is handed out once. */
function getDeepLink(): string | undefined {
  const { settings } = store.getState();
  if (!isLinkPending(settings)) return undefined;
  store.dispatch(setDeepLinkCache(undefined));
  return settings.deepLink?.uri;
}

function cacheDeepLink(uri: string) {
  store.dispatch(setDeepLinkCache({ uri, lastUpdatedAt: now() }));
}

/** Puts the update off, and opens the link that has waited for it. */
function dismissUpdate() {
  const { updateSettings } = store.getState().settings;
  store.dispatch(setUpdateSettings({ ...updateSettings, lastDismissedAt: now() }));
  const link = getDeepLink();
  if (link) openOutsideLink(convertUniversalToLocalLink(link)).catch(() => {});
}

const appUpdateOf = (settings: SettingsState) => ({
  info: settings.updateSettings,
  updateAvailable: isUpdateDue(settings),
  pendingDeepLink: isLinkPending(settings),
  getDeepLink,
  cacheDeepLink,
  dismissUpdate,
});

/** The same for code outside views, as it stands now. */
export const getAppUpdate = () => appUpdateOf(store.getState().settings);

/** Whether the member is to get a newer version of the app, and the links that wait until then. */
export const useAppUpdate = () => appUpdateOf(useSelector(selectSettings));
