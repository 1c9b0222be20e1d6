/*
 * Shows the app's latest requests and their answers, polling for as long as the page is open. When
 * the backend can't be read, one failed row replaces the list.
 */
import type { ReceivedRequest } from '../../control';
import { control } from '../control';
import { element, panel } from '../elements';

const SHOWN = 6;

function requestRow({ method, path, status, spoiled }: ReceivedRequest) {
  // A request still without a status counts as not failed and shows an ellipsis.
  const hasFailed = spoiled !== undefined || (status ?? 0) >= 400;
  return element('li', { className: hasFailed ? 'failed' : '' }, [
    element('span', {}, [method]),
    element('span', {}, [path.replace(/^\/api\/v\d+/, '')]),
    element('b', {}, [String(spoiled ?? status ?? '…')]),
  ]);
}

/** What the app asks and how it is answered: here a switch shows even when the app stays calm. */
export function requestsPanel() {
  const list = element('ol', { className: 'requests' });
  async function follow() {
    const rows = await control.latestRequests(SHOWN).then(
      (requests) => requests.toReversed().map(requestRow),
      () => [element('li', { className: 'failed' }, ['The backend isn’t running.'])],
    );
    list.replaceChildren(...rows);
    // Set only after an answer, so slow polls never overlap.
    setTimeout(follow, 700);
  }
  follow();
  return panel('Latest requests', [list]);
}
