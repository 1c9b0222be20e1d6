import { expect, test } from 'vitest';
import { createParticles, placeParticle } from './burstParticles';

test('every piece is thrown up, comes down again and fades on its way', () => {
  for (const piece of createParticles(50)) {
    const at = (clock: number) => placeParticle(piece, clock);
    expect(at(0)).toMatchObject({ x: 0, y: 0, opacity: 0 });
    expect(at(0.2).y).toBeLessThan(-100);
    expect(at(0.2).opacity).toBe(1);
    expect(at(0.4).opacity).toBeCloseTo(0.857);
    expect(at(0.75).y).toBeGreaterThan(at(0.4).y);
    expect(at(0.75).opacity).toBe(0);
  }
});
