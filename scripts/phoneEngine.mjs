// What the script engine of phones lacks. All tests run without it, so that the app does too.
const missing = [
  [
    Intl,
    ['DisplayNames', 'ListFormat', 'Locale', 'PluralRules', 'RelativeTimeFormat', 'Segmenter'],
  ],
  [Array.prototype, ['toSorted']],
  [Set.prototype, ['difference', 'intersection', 'isSubsetOf', 'isSupersetOf', 'union']],
  [Object, ['groupBy']],
  [Map, ['groupBy']],
];
// Node reads its own part for the network when that is first used, and leans on some of these.
globalThis.Response?.error();
for (const [owner, names] of missing) for (const name of names) Reflect.deleteProperty(owner, name);
