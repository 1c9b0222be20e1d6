import { debounce } from '@/core/async';
import { utoa } from '@/core/base64';
import { config } from '@/core/config';
import { recordEvent } from '@/core/events/record';
import { isWebAddress, withoutToken } from '@/core/links';
import { linking } from '@/platform/internet/linking';
import { webBrowser } from '@/platform/internet/webBrowser';
import { systemAlert } from '@/platform/system/systemAlert';
import type { User } from '@/store/records/user';
import { runningEdition } from '@/store/target';
import { getTheme } from '../theme';

const WAIT = 1000;

/**
 * Shows a page of the web over the app. A page that can't be shown is no error. On iOS it ends when
 * the page has been closed.
 */
export async function showWebPage(address: string): Promise<void> {
  if (!isWebAddress(address)) return;
  recordEvent('OPEN_EXTERNAL_LINK', { url: withoutToken(address) });
  try {
    await webBrowser.close();
    await webBrowser.open(`${address}#viasavora`, { toolbarColor: getTheme().tileAccent });
  } catch {}
}

/** The same for a press that doesn't wait: a repeat is dropped. */
export const openWebBrowser = debounce(showWebPage, WAIT);

/** Does what the button of a server-defined modal is for: calls a number or opens a page. */
export const performModalAction = debounce(
  (done: () => void, action: string | undefined, member?: User) => {
    if (action?.startsWith('+')) call(action);
    else if (action && action !== 'none') openWebBrowser(introduce(action, member));
    done();
  },
  WAIT,
);

const call = (number: string) =>
  linking
    .openLink(`tel:${encodeURIComponent(number)}`)
    .catch(() => systemAlert('Support', `Please call this number ${number} for help.`));

/** A page that asks for a token is told who the member is. */
function introduce(address: string, member?: User): string {
  if (!member || !address.endsWith('token=')) return address;
  const { firstName: first_name, lastName: last_name, email } = member;
  return address + utoa(JSON.stringify({ first_name, last_name, email })).replace('=', '~');
}

/** An address of the network's web app, for the running edition and its backend. */
export function buildWebAppUrl(path: string): string {
  const { production, staging } = runningEdition();
  const { domain } = config.BACKEND_ENDPOINT?.includes('staging') ? staging : production;
  return `https://app.${domain}/${path}`;
}
