const characters = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789';
/** The encrypted store takes no longer key. */
const LENGTH = 16;

/** The bytes beyond the last whole round are left out: they would favour the first characters. */
const LIMIT = 256 - (256 % characters.length);

/** @param randomBytes gives as many as it is asked for. */
export function makeStoreKey(randomBytes: (count: number) => Uint8Array): string {
  let key = '';
  while (key.length < LENGTH)
    for (const byte of randomBytes(LENGTH - key.length))
      if (byte < LIMIT) key += characters.charAt(byte % characters.length);
  return key;
}
