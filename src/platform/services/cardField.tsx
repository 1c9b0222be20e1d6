import valid from 'card-validator';
import { type CSSProperties, useEffect, useRef, useState } from 'react';
import type { CardFieldView, CreateCardToken, PartState } from './cardField.types';

// The processor's own field needs the internet. This one takes its published test numbers, and
// gives a made-up token that the local backend can read.

const parts = ['number', 'expiry', 'cvc'] as const;
type Part = (typeof parts)[number];
/** Digits only. */
type Typed = Record<Part, string>;

const empty: Typed = { number: '', expiry: '', cvc: '' };
let typed = empty;

const stateOf = (verdict: { isValid: boolean; isPotentiallyValid: boolean }): PartState =>
  verdict.isValid ? 'Valid' : verdict.isPotentiallyValid ? 'Incomplete' : 'Invalid';

function check({ number, expiry, cvc }: Typed) {
  const { card } = valid.number(number);
  const numberLength = card?.lengths.includes(16) ? 16 : Math.max(...(card?.lengths ?? [16]));
  const lengths = { number: numberLength, expiry: 4, cvc: card?.code.size ?? 3 };
  const [month, year] = [expiry.slice(0, 2), expiry.slice(2)];
  const states: Record<Part, PartState> = {
    number: stateOf(valid.number(number, { maxLength: numberLength })),
    expiry: stateOf(valid.expirationDate({ month, year })),
    cvc: stateOf(valid.cvv(cvc, lengths.cvc)),
  };
  // The library hopes for more digits: "20" may yet become a year of four.
  for (const [part, digits] of [['number', number] as const, ['expiry', expiry] as const])
    if (states[part] === 'Incomplete' && digits.length >= lengths[part]) states[part] = 'Invalid';
  const gaps = card?.gaps ?? [4, 8, 12];
  const shown: Typed = {
    number: [...number]
      .map((digit, place) => (gaps.includes(place) ? ` ${digit}` : digit))
      .join(''),
    expiry: year ? `${month}/${year}` : month,
    cvc,
  };
  const isComplete = parts.every((part) => states[part] === 'Valid');
  return { brand: card?.niceType, month, year, lengths, states, shown, isComplete };
}

const inputs: Record<Part, { label: string; hint: string; fill: string; style: CSSProperties }> = {
  number: { label: 'Card number', hint: 'Card number', fill: 'cc-number', style: { flex: 1 } },
  expiry: { label: 'Expiry date', hint: 'MM/YY', fill: 'cc-exp', style: { width: '3.6em' } },
  cvc: { label: 'Security code', hint: 'CVC', fill: 'cc-csc', style: { width: '2.5em' } },
};

export const CardField: CardFieldView = ({ look, onCardChange }) => {
  const [values, setValues] = useState(empty);
  const row = useRef<HTMLDivElement>(null);
  const { states, shown } = check(values);
  const hintRule = `.card-field input::placeholder { color: ${look.placeholderColor}; opacity: 1 }`;
  useEffect(
    () => () => {
      typed = empty;
    },
    [],
  );

  function change(part: Part, text: string) {
    const digits = text.replace(/\D/g, '');
    // No month begins with a 2 to 9.
    const padded = part === 'expiry' ? digits.replace(/^[2-9]/, '0$&') : digits;
    const { lengths } = check({ ...values, [part]: padded });
    typed = { ...values, [part]: padded.slice(0, lengths[part]) };
    setValues(typed);

    const next = check(typed);
    if (next.states[part] === 'Valid')
      row.current?.querySelectorAll('input')[parts.indexOf(part) + 1]?.focus();
    onCardChange({
      last4: next.states.number === 'Valid' ? typed.number.slice(-4) : '',
      complete: next.isComplete,
      validExpiryDate: next.states.expiry,
      validCVC: next.states.cvc,
    });
  }

  return (
    <div ref={row} className="card-field" style={{ ...rowStyle, background: look.backgroundColor }}>
      <style>{hintRule}</style>
      {parts.map((part) => (
        <input
          key={part}
          inputMode="numeric"
          autoComplete={inputs[part].fill}
          aria-label={inputs[part].label}
          aria-invalid={states[part] === 'Invalid'}
          placeholder={inputs[part].hint}
          value={shown[part]}
          onChange={({ target }) => change(part, target.value)}
          style={{
            ...inputStyle,
            ...inputs[part].style,
            color: states[part] === 'Invalid' ? look.textErrorColor : look.textColor,
            fontFamily: look.fontFamily,
            fontSize: look.fontSize,
          }}
        />
      ))}
    </div>
  );
};

export const createCardToken: CreateCardToken = async (postalCode) => {
  const { brand, month, year, isComplete } = check(typed);
  if (!isComplete) return { error: 'Card details not complete' };
  return { token: ['tok', brand, typed.number.slice(-4), month, year, postalCode].join('_') };
};

const rowStyle: CSSProperties = { display: 'flex', flex: 1, gap: 4, padding: '0 6px 0 15px' };
const inputStyle: CSSProperties = {
  minWidth: 0,
  padding: 0,
  border: 0,
  outline: 0,
  background: 'none',
};
