/** What the page around the app puts on the phone before the app starts. */
export type Handover = {
  /** The phone has never seen the app. */
  erase?: boolean;
  /** Texts that the key-value stores hold. */
  saved?: { store: string; key: string; text: string }[];
};

const isOnThisComputer = (address: string) =>
  /^https?:\/\/(localhost|127\.0\.0\.1|\[::1\])(:\d+)?(\/|$)/.test(address);

/** It stands in the name of the app's frame, and holds for one start: not after a reload. */
function takeHandover(): Handover {
  if (typeof window === 'undefined' || window.parent === window) return {};
  if (!window.name || !isOnThisComputer(document.referrer)) return {};
  const handover = JSON.parse(window.name);
  window.name = '';
  return handover;
}

export const handover = takeHandover();

/** What came before anybody listened: the app's modules run only when they are first needed. */
const early: MessageEvent[] = [];
const heard = new Set<string>();

function listen(listener: (message: MessageEvent) => void) {
  if (typeof window === 'undefined') return;
  window.addEventListener('message', (message) => {
    if (message.source === window.parent && isOnThisComputer(message.origin)) listener(message);
  });
}

listen((message) => {
  if (Object.keys(message.data ?? {}).some((name) => !heard.has(name))) early.push(message);
});

/**
 * Listens to the page around the app, which plays the phone. A test sends its messages from the
 * app's own page.
 */
export function onPageMessage<Content>(name: string, listener: (content: Content) => void) {
  const hear = ({ data }: MessageEvent) => {
    if (data?.[name] !== undefined) listener(data[name]);
  };
  if (!heard.has(name)) early.forEach(hear);
  heard.add(name);
  listen(hear);
}
