// Values from a link are whatever somebody wrote into it.

export const sanitizeGiftCode = (code: string | undefined) => code?.toUpperCase() || undefined;

export function sanitizeNumber(value: unknown): number | undefined {
  const isNumeric = typeof value === 'number' || (typeof value === 'string' && value.trim() !== '');
  const number = isNumeric ? Number(value) : Number.NaN;
  return Number.isFinite(number) ? number : undefined;
}

export const sanitizeSlug = (value: unknown): string | undefined =>
  value === undefined || value === null
    ? undefined
    : String(value)
        .replaceAll(/[^a-z\d_-]/gi, '')
        .toLowerCase();

/** "1,2", or a list of such texts. */
export function sanitizeTierIds(value: string | string[] | undefined): number[] | undefined {
  const ids = [value ?? []]
    .flat(2)
    .flatMap((text) => text.split(','))
    .flatMap((text) => sanitizeNumber(text) ?? []);
  return ids.length > 0 ? ids : undefined;
}
