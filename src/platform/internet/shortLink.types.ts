export type ShortLink = {
  /** The address that a short link leads to. The request says nothing of the member. */
  resolve(address: string): Promise<string>;
};
