import { pickRandom } from '@/ui/feedback/confettiPieces';

export type BurstParticle = {
  id: string;
  color: string;
  /** The speed at the launch, in points a tick. */
  vxFactor: number;
  vyFactor: number;
  /** Radians, and radians a tick. */
  wobbleInit: number;
  wobbleSpeed: number;
  tiltAngleInit: number;
};

export const DURATION_MS = 2000;
export const PIECE_W = 6.4;
export const PIECE_H = 9.6;

const TOTAL_TICKS = 120;
/** A piece keeps nine tenths of its speed from tick to tick. */
const LOG_DECAY = Math.log(0.9);
const ONE_MINUS_DECAY = 0.1;
const GRAVITY_PER_TICK = 2.4;
const WOBBLE_AMP = 8;
const FADE_START = 0.35;
const FADE_END = 0.7;
const DEGREES_PER_RADIAN = 57.2958;
const STRAIGHT_UP = -90;
const SPREAD = 35;

const golds = ['#FFD700', '#F3B900', '#DAA520', '#E8A817', '#C49B00'] as const;

export const createParticles = (count: number) =>
  Array.from({ length: count }, (_, index): BurstParticle => {
    const speed = pickRandom(22.5, 67.5);
    const angle = (STRAIGHT_UP + pickRandom(-SPREAD, SPREAD)) / DEGREES_PER_RADIAN;
    return {
      id: `p-${index}`,
      color: golds[Math.floor(pickRandom(0, golds.length))] ?? golds[0],
      vxFactor: speed * Math.cos(angle),
      vyFactor: speed * Math.sin(angle),
      wobbleInit: pickRandom(0, 10),
      wobbleSpeed: Math.min(0.11, pickRandom(0.05, 0.15)),
      tiltAngleInit: pickRandom(0.25, 0.75) * Math.PI,
    };
  });

export function getOpacity(progress: number): number {
  'worklet';
  return Math.min(1, Math.max(0, (FADE_END - progress) / (FADE_END - FADE_START)));
}

/** Where a piece is, seen from the launch point, while the burst's clock runs from 0 to 1. */
export function placeParticle(piece: BurstParticle, clock: number) {
  'worklet';
  const tick = clock * TOTAL_TICKS;
  if (tick <= 0) return { x: 0, y: 0, rotation: 0, opacity: 0 };
  const decaySum = (1 - Math.exp(LOG_DECAY * tick)) / ONE_MINUS_DECAY;
  const wobble = piece.wobbleInit + piece.wobbleSpeed * tick;
  return {
    x: piece.vxFactor * decaySum + WOBBLE_AMP * Math.cos(wobble),
    y: piece.vyFactor * decaySum + GRAVITY_PER_TICK * tick + WOBBLE_AMP * Math.sin(wobble),
    rotation: (piece.tiltAngleInit + 0.1 * tick) * DEGREES_PER_RADIAN,
    opacity: getOpacity(clock),
  };
}
