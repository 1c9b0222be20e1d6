import { fileURLToPath } from 'node:url';
import { defineConfig } from 'vitest/config';

export default defineConfig({
  resolve: { alias: { '@': fileURLToPath(new URL('./src', import.meta.url)) } },
  test: {
    include: ['src/**/*.test.{ts,tsx}', 'backend/**/*.test.{ts,tsx}'],
    environment: 'node',
    setupFiles: 'scripts/phoneEngine.mjs',
    // A busy machine takes long to load the first file.
    testTimeout: 30_000,
  },
});
