import { now } from '@/core/clock';

type DeepLinks = {
  /** The link that opened the app. It is handed out once. */
  getInitialDeepLink(): Promise<string | undefined>;
  /**
   * Does what a link names. Fails when it names nothing, or nothing that this member can open.
   * The loading overlay is lowered at the end unless it is to stay.
   */
  handleDeepLink(link: string | undefined, hideOverlayAtEnd?: boolean): Promise<void>;
};

/** The router of links, once it is mounted. It stands above the subjects that have links to open. */
export const DEEP_LINKS_REF: { current?: DeepLinks } = {};

const deepLinks: DeepLinks = {
  getInitialDeepLink: async () => DEEP_LINKS_REF.current?.getInitialDeepLink(),
  handleDeepLink: async (...link) => DEEP_LINKS_REF.current?.handleDeepLink(...link),
};

export const useDeepLink = () => deepLinks;

/** When the app last followed a link, in milliseconds. Prompts keep quiet for a while after it. */
export let DEEP_LINK_TIME: number | undefined;

export const markDeepLink = () => {
  DEEP_LINK_TIME = now();
};

let holds = 0;

/** A link closes all modals, so those that come in wait until this work has ended. */
export async function holdLinksDuring(work: Promise<unknown> | undefined): Promise<void> {
  holds += 1;
  try {
    await work;
  } finally {
    holds -= 1;
  }
}

export const areLinksHeld = () => holds > 0;
