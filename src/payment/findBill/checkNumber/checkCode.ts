// How a location asks for the number on its bills, and what is searched for what the member types.
import type { PaymentProvider } from '@/payment/bill/paymentProvider';

type CodeProvider = Pick<PaymentProvider, 'prefixes' | 'prefixToReplace' | 'ticket'>;

/** `ticketCode` is searched; the input shows the part after the prefix. */
type CheckCode = { ticketCode: string; ticketCodeWithoutPrefill: string };

export const noCode: CheckCode = { ticketCode: '', ticketCodeWithoutPrefill: '' };

const digitsOf = (text: string) => text.replace(/\D/g, '');

export function codeEntry(provider: CodeProvider | undefined, chosenPrefix?: string) {
  const { ticket, prefixes = [], prefixToReplace } = provider ?? {};
  // A prefix that was chosen at another restaurant could find another guest's bill here.
  const prefix = prefixes.find((one) => one === chosenPrefix);
  const withPrefix = (text = '') =>
    prefix && prefixToReplace ? text.replace(prefixToReplace, () => prefix) : text;

  const label = ticket?.label || 'Check Code';
  const prefixLabel = withPrefix(ticket?.prefill);
  return {
    label,
    prefixLabel,
    title: `Enter ${prefixLabel ? 'the remainder of ' : ''}your ${label}`,
    prompt: withPrefix(ticket?.promptText),
    placeholder: withPrefix(ticket?.placeholder).replace(prefixLabel, ''),
    maxLength: ticket?.maxLength ? ticket.maxLength - prefixLabel.length : undefined,
    isNumeric: ticket?.numeric ?? false,
    isCapitalized: ticket?.capitalize ?? false,
  };
}

export type CodeEntry = ReturnType<typeof codeEntry>;

export function typedCode(entry: CodeEntry, text: string): CheckCode {
  const inCase = (part: string) => (entry.isCapitalized ? part.toUpperCase() : part);
  const typed = inCase(entry.isNumeric ? digitsOf(text) : text);
  return { ticketCode: inCase(entry.prefixLabel) + typed, ticketCodeWithoutPrefill: typed };
}

/** A whole code, such as a pay link brings. One that begins with no known prefix isn't shown. */
export function handedInCode(ticketCode: string, prefixes: string[] = []) {
  if (prefixes.length === 0) return { code: { ticketCode, ticketCodeWithoutPrefill: ticketCode } };
  const prefix = prefixes.find((one) => ticketCode.startsWith(one.trim()));
  if (prefix === undefined) return { code: noCode };
  const ticketCodeWithoutPrefill = digitsOf(ticketCode.replace(prefix, ''));
  return { code: { ticketCode, ticketCodeWithoutPrefill }, prefix };
}
