import { readFileSync } from 'node:fs';

/** A development build asks a library's native side whether it is of the same version as its script. */
export const versionOf = (library) =>
  JSON.parse(readFileSync(`node_modules/${library}/package.json`, 'utf8')).version;
