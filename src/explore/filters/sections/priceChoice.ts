import { PRICE_LABELS } from '@/domain/priceLabels';
import type { CheckAverage } from '@/store/records/catalog';

/** From low to high, each with the bill that it stands for. */
export const priceSteps: { label: string; level: CheckAverage }[] = [
  { label: '$5', level: 'very_low' },
  { label: '$10', level: 'low' },
  { label: '$25', level: 'mid' },
  { label: '$50', level: 'high' },
  { label: '$100+', level: 'very_high' },
];

const levels = priceSteps.map(({ level }) => level);

/** The dollar signs of the levels: "$" stands for the two lowest. */
export const signsOf = (chosen = levels): string[] => [
  ...new Set(chosen.map((level) => PRICE_LABELS[level])),
];

export const levelsOf = (signs: string[]): CheckAverage[] =>
  levels.filter((level) => signs.includes(PRICE_LABELS[level]));

/** The lowest and the highest step among the levels. Gaps between them count as chosen. */
export function rangeOf(chosen: CheckAverage[]): [low: number, high: number] | undefined {
  const steps = chosen.map((level) => levels.indexOf(level)).filter((step) => step >= 0);
  return steps.length > 0 ? [Math.min(...steps), Math.max(...steps)] : undefined;
}

const span = (low: number, high: number) => levels.slice(low, high + 1);

/** A press on an end takes that end off. Any other moves the nearer end there. */
export function computeNextRange(chosen: CheckAverage[], step: number): CheckAverage[] {
  const range = rangeOf(chosen);
  if (!range) return span(step, step);
  const [low, high] = range;
  if (step === low) return span(low + 1, high);
  if (step === high) return span(low, high - 1);
  return step - low <= high - step ? span(step, high) : span(low, step);
}
