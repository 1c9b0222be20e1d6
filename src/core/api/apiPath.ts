/**
 * A path with ids, slugs or tokens in it: apiPath`/api/v5/gcos/${slug}/`. Each value is escaped, so
 * it stays one segment whatever it holds. A list gives a segment for each of its items.
 */
export function apiPath(
  fixed: TemplateStringsArray,
  ...values: (string | number | string[])[]
): string {
  const escaped = values.map((value) => [value].flat().map(encodeURIComponent).join('/'));
  return String.raw({ raw: fixed }, ...escaped);
}

/** Whether a path, put behind the backend's address, keeps its host and leads where it says. */
export function isPlainPath(path: string): boolean {
  const [beforeQuery = ''] = path.split(/[?#]/);
  // An address parser skips blanks and control characters, and takes "\" for "/" and "%2e" for ".".
  const segments = beforeQuery.replace(/[^!-\uffff]/g, '').split(/[/\\]/);
  return path.startsWith('/') && !segments.some((segment) => /^(\.|%2e){1,2}$/i.test(segment));
}
