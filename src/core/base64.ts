/** Standard base64, with padding, of the text's UTF-8 bytes. */
export function utoa(text: string): string {
  let bytes = '';
  for (const byte of new TextEncoder().encode(text)) bytes += String.fromCharCode(byte);
  return btoa(bytes);
}

export function decodeBase64(base64: string): string {
  return new TextDecoder().decode(Uint8Array.from(atob(base64), (letter) => letter.charCodeAt(0)));
}

export function isBase64(text: string | null | undefined): boolean {
  if (!text?.trim()) return false;
  try {
    return btoa(atob(text)) === text;
  } catch {
    return false;
  }
}
