import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { build } from 'esbuild';
import type { Hono } from 'hono';
import { CODE, PASSWORD } from '../routes/verifications';

/** What the server tells the page. */
export type PageSettings = { appAddress: string; code: string; password: string };

/** The page is put together for each visit, so that a saved change shows with a reload. */
export function addStartPage(app: Hono, appAddress: string) {
  const settings: PageSettings = { appAddress, code: CODE, password: PASSWORD };
  const bundle = async (file: string) => {
    const { outputFiles } = await build({
      entryPoints: [join(__dirname, file)],
      bundle: true,
      write: false,
      format: 'esm',
      loader: { '.ttf': 'dataurl' },
      define: { SETTINGS: JSON.stringify(settings) },
    });
    return outputFiles.map(({ text }) => text).join('');
  };

  app.get('/', (c) => c.html(readFileSync(join(__dirname, 'index.html'), 'utf8')));
  app.get('/_start.js', async (c) =>
    c.body(await bundle('main.ts'), 200, { 'Content-Type': 'text/javascript' }),
  );
  app.get('/_start.css', async (c) =>
    c.body(await bundle('styles/page.css'), 200, { 'Content-Type': 'text/css' }),
  );
}
