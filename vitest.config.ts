import { fileURLToPath } from 'node:url';
import { defineConfig } from 'vitest/config';
import { BaseSequencer, type TestSpecification } from 'vitest/node';

/** Vitest takes a short file for a quick one. Started last, these would run on alone. */
const LONGEST = /moneyRun|oddReplies|payment\/checkout/;

class LongestFirst extends BaseSequencer {
  override async sort(files: TestSpecification[]) {
    const rank = ({ moduleId }: TestSpecification) => (LONGEST.test(moduleId) ? 0 : 1);
    return (await super.sort(files)).sort((one, other) => rank(one) - rank(other));
  }
}

export default defineConfig({
  resolve: { alias: { '@': fileURLToPath(new URL('./src', import.meta.url)) } },
  test: {
    include: ['src/**/*.test.{ts,tsx}', 'backend/**/*.test.{ts,tsx}', 'tests/**/*.test.{ts,tsx}'],
    environment: 'node',
    setupFiles: ['scripts/phoneEngine.mjs', 'scripts/freshFile.mjs'],
    isolate: false,
    // Their settings are the app's own, so each file loads them anew.
    server: { deps: { inline: [/@tanstack/, /luxon/] } },
    // A busy machine may take ten times as long as a quiet one, and a limit only has to end what hangs.
    testTimeout: 120_000,
    hookTimeout: 120_000,
    sequence: { sequencer: LongestFirst },
    // Garbage is collected seldom, and without helper threads: the other files use the processors.
    execArgv: ['--max-semi-space-size=64', '--single-threaded-gc'],
  },
});
