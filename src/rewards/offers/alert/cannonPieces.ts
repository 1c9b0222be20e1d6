import { type ConfettiPiece, pickLook, pickRandom } from '@/ui/feedback/confettiPieces';

export type CannonPiece = Pick<ConfettiPiece, 'shape' | 'color'> & {
  /** Sideways from the cannon, at the start. */
  offset: number;
  /** How high it rises, how far it drifts, and by how many degrees it turns. */
  maxY: number;
  maxX: number;
  maxZ: number;
};

type Cannon = { accent: string; maxHeight: number; reach: number };

export const createCannonPiece = ({ accent, maxHeight, reach }: Cannon): CannonPiece => ({
  ...pickLook(accent),
  offset: pickRandom(-40, 40),
  maxY: pickRandom(0.6 * maxHeight, maxHeight),
  maxX: pickRandom(5, reach) * (Math.random() < 0.5 ? -1 : 1),
  maxZ: pickRandom(-90, 90),
});

/** An arc that is back on the start line at `xIntercept`, and falls straight on. Up is negative. */
export function verticalFunction(clock: number, maxY: number, xIntercept: number): number {
  'worklet';
  const flown = clock / xIntercept;
  return flown <= 1 ? -maxY * Math.sin(Math.PI * flown) : maxY * Math.PI * (flown - 1);
}
