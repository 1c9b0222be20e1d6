/** The version of what "WhatsNew" tells. Members who have seen an older one see it once. */
export const LATEST_WHATS_NEW_VERSION = '6.40.1';
