import { toCents } from '@/core/money';

/** One column of a counter. */
export type DigitPosition = {
  /** From a power of ten down to 0.01. */
  placeValue: number;
  /** The number that the digits at and above this place make up, at the start and at the end. */
  startScroll: number;
  endScroll: number;
  /** The steps that the wheel turns, carries included. */
  totalDistance: number;
  /** The start value has no digit here. */
  isLeading: boolean;
  commaAfter: boolean;
  isDecimal: boolean;
};

const MOST_CELLS = 50;
const FIRST_SETTLES_AT = 0.85;

export const computeScroll = (value: number, placeValue: number) =>
  Math.floor(toCents(value) / toCents(placeValue));

/** The whole places from the highest down, then tenths and hundredths. */
export function getDigitPositions(end: number, start: number): DigitPosition[] {
  const wholePlaces = String(computeScroll(end, 1)).length;
  return Array.from({ length: wholePlaces + 2 }, (_, index) => {
    const power = wholePlaces - 1 - index;
    const placeValue = Number(`1e${power}`);
    const startScroll = computeScroll(start, placeValue);
    const endScroll = computeScroll(end, placeValue);
    const isDecimal = power < 0;
    return {
      placeValue,
      startScroll,
      endScroll,
      totalDistance: endScroll - startScroll,
      isLeading: !isDecimal && startScroll === 0 && endScroll > 0,
      commaAfter: power > 0 && power % 3 === 0,
      isDecimal,
    };
  });
}

/** The digits that pass on a wheel. A long turn leaves some out, and still ends on the right one. */
export function wheelCells(startScroll: number, totalDistance: number): number[] {
  const steps = Math.min(Math.max(totalDistance, 0), MOST_CELLS - 1);
  return Array.from(
    { length: steps + 1 },
    (_, cell) => (startScroll + (cell && Math.floor((cell * totalDistance) / steps))) % 10,
  );
}

/** The part of the count after which a wheel stands still: the higher places settle first. */
export const settlesAt = (column: number, columns: number) =>
  FIRST_SETTLES_AT + ((1 - FIRST_SETTLES_AT) * column) / (columns - 1);
