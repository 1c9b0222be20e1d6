import type { Handover } from '@/platform/framingPage';
import type { LocationScript } from '@/platform/position/location';
import type { Script } from '@/platform/script';
import type { PushPermission } from '@/platform/services/push.types';
import { element } from './elements';
import { appAddress } from './settings';

/** What the phone answers when the app asks its system. */
type Scripts = {
  location?: LocationScript;
  notifications?: Script<PushPermission>;
  camera?: Script<'granted'>;
};

const HEIGHT_WITH_MARGINS = 932;

// The computer's own camera can't see the codes on this page, so the page plays the camera too.
let scripts: Scripts = { camera: { permission: 'granted' } };
let frame = element('iframe');
let loaded: Promise<unknown> = Promise.resolve();

const statusBar = { place: element('span'), connection: element('span') };
const screen = element('div', { className: 'screen' }, [frame]);
const view = element('main', { className: 'phone' }, [
  element('div', { className: 'case' }, [
    element('div', { className: 'statusBar' }, Object.values(statusBar)),
    screen,
  ]),
]);

const scaleToWindow = () =>
  view.style.setProperty('--scale', String(Math.min(1, innerHeight / HEIGHT_WITH_MARGINS)));
addEventListener('resize', scaleToWindow);
scaleToWindow();

/** Starts the app anew. A frame's name is all that its page can read before its first line runs. */
function start({ erase, saved = [] }: Handover = {}) {
  const answers = Object.entries(scripts).map(([key, script]) => ({
    store: 'phone',
    key,
    text: JSON.stringify(script),
  }));
  const next = element('iframe', {
    id: 'app',
    title: 'The app',
    name: JSON.stringify({ erase, saved: [...saved, ...answers] } satisfies Handover),
    src: appAddress,
    allow: 'geolocation; clipboard-write; camera',
  });
  loaded = new Promise((resolve) => next.addEventListener('load', resolve));
  screen.replaceChildren(next);
  frame = next;
}

async function tell(message: object) {
  await loaded;
  frame.contentWindow?.postMessage(message, new URL(appAddress, location.href).origin);
}

/** An app that comes back to the front looks at once at the network, its position and the wallet. */
function wake() {
  tell({ appState: 'background' });
  tell({ appState: 'active' });
}

/** The phone around the app, played by this page. */
export const phone = {
  view,
  screen,
  statusBar,
  start,
  tell,
  wake,
  /** Holds for the running app, and for every later start. */
  answer(changed: Scripts) {
    scripts = { ...scripts, ...changed };
    if (!frame.src) return;
    tell(changed);
    wake();
  },
  /** Hears what the app has for the phone. */
  listen<Content>(name: string, listener: (content: Content) => void) {
    addEventListener('message', ({ source, data }) => {
      if (source === frame.contentWindow && data?.[name]) listener(data[name]);
    });
  },
};
