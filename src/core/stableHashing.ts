/** Spreads texts evenly, the same way on every device and in every release. */
export function stableHash(text: string): number {
  let hash = 5381;
  for (let index = 0; index < text.length; index += 1)
    hash = (Math.imul(hash, 33) + text.charCodeAt(index)) | 0;
  return Math.abs(hash);
}
