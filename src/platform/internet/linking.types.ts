import editions from '../editions.json';

/** Links that begin so belong to the app itself, in one of its editions. */
export const appSchemes = Object.values(editions)
  .flatMap(({ schemes }) => schemes)
  .map((scheme) => `${scheme}:`);

export type Linking = {
  /** Hands a link to the system. Fails when nothing on the device can open it. */
  openLink(address: string): Promise<void>;
  /** The link that has opened the app, if one did. Each is given once. */
  initial(): Promise<string | undefined>;
  /** Calls the listener with each link that reaches the running app. */
  subscribe(listener: (address: string) => void): () => void;
};
