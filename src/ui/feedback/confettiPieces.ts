export type ConfettiOptions = {
  id?: string;
  confettiCount?: number;
  /** Over this time the pieces begin to fall, one after another. */
  dropDuration?: number;
  /** How long one piece falls. */
  fallDuration?: number;
};

export type ConfettiPiece = {
  shape: 1 | 2 | 3;
  color: string;
  dropDelay: number;
  startX: number;
  fallDuration: number;
  horizontalDrift: number;
  /** Degrees a second. */
  rotationSpeed: number;
};

export const DEFAULT_DROP_DURATION = 1500;
export const DEFAULT_FALL_DURATION = 2500;

/** The options with what is left out filled in. A 0 counts as left out. */
export const burstTimes = ({ confettiCount, dropDuration, fallDuration }: ConfettiOptions) => ({
  confettiCount: confettiCount || 100,
  dropDuration: dropDuration || DEFAULT_DROP_DURATION,
  fallDuration: fallDuration || DEFAULT_FALL_DURATION,
});

export const pickRandom = (least: number, most: number) => least + Math.random() * (most - least);

export const pickLook = (accent: string): Pick<ConfettiPiece, 'shape' | 'color'> => ({
  shape: ([1, 2, 3] as const)[Math.floor(Math.random() * 3)] ?? 1,
  color: shadeColor(accent, pickRandom(-10, 10)),
});

export function createPieces(burst: ConfettiOptions, accent: string, width: number) {
  const { confettiCount, dropDuration, fallDuration } = burstTimes(burst);
  return Array.from(
    { length: confettiCount },
    (_, index): ConfettiPiece => ({
      ...pickLook(accent),
      dropDelay: (index / confettiCount) * dropDuration,
      startX: pickRandom(0, width),
      fallDuration,
      horizontalDrift: pickRandom(-50, 50),
      rotationSpeed: pickRandom(90, 360) * (Math.random() > 0.5 ? 1 : -1),
    }),
  );
}

/** Where a piece is, so many milliseconds after the burst began. */
export function placePiece(piece: ConfettiPiece, time: number, screenHeight: number) {
  'worklet';
  const fallen = time - piece.dropDelay;
  if (fallen < 0) return { x: piece.startX, y: -100, rotation: 0 };
  const progress = Math.min(fallen / piece.fallDuration, 1);
  return {
    x: piece.startX + piece.horizontalDrift * progress,
    y: progress * (screenHeight + 100),
    rotation: (piece.rotationSpeed * fallen) / 1000,
  };
}

/** A colour of six hexadecimal digits, lighter or darker by so many percent. */
export function shadeColor(color: string, percent: number): string {
  const shaded = [1, 3, 5].map((start) => {
    const channel = Number.parseInt(color.slice(start, start + 2), 16);
    const value = Number.isNaN(channel) ? 255 : Math.min(255, (channel * (100 + percent)) / 100);
    return Math.round(value).toString(16).padStart(2, '0');
  });
  return `#${shaded.join('')}`;
}
