/**
 * An address as outside services may keep it: without a query, and without what looks like a token in
 * its path. A link in an e-mail ends in one, for example.
 */
export const safeAddress = (address: string) =>
  address.replace(/[?#].*/, '').replaceAll(/(?<=[^/]\/)(?=[^/]*\d)[^/]{16,}/g, '…');
