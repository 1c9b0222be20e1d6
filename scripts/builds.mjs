// The builds for a browser, each in a folder of dist/. One whose sources haven't changed stays as it is.
import { createHash } from 'node:crypto';
import {
  cpSync,
  existsSync,
  mkdirSync,
  readdirSync,
  readFileSync,
  rmSync,
  statSync,
  writeFileSync,
} from 'node:fs';
import { root, run } from './tools.mjs';

/** The app as one folder of files, with the guide that opens every route and modal for tests. */
export const buildWeb = (options) => exportApp('dist/web', [], options);

/** The same as a development build: only there does React warn. */
export const buildWalk = (options) => exportApp('dist/walk', ['--dev'], options);

const exportApp = (folder, kind, options) =>
  bringUpToDate(folder, ['backend', 'bench', 'gallery'], () =>
    run('expo', ['export', '--platform', 'web', ...kind, '--output-dir', folder], {
      ...options,
      env: { WALK: '1' },
    }),
  );

/** Every component of the design system on pages of its own. */
export const buildGallery = (options) => buildPage('gallery', 'dist/gallery', options);

/** A folder with an index.html and an index.tsx of its own. */
export const buildPage = (source, folder, options) =>
  bringUpToDate(folder, ['walk'], () => {
    mkdirSync(root + folder, { recursive: true });
    cpSync(`${root}${source}/index.html`, `${root}${folder}/index.html`);
    const args = [
      'export:embed',
      ...['--platform', 'web', '--dev', 'false'],
      ...['--entry-file', `${source}/index.tsx`],
      ...['--bundle-output', `${folder}/index.js`, '--assets-dest', folder],
    ];
    return run('expo', args, options);
  });

async function bringUpToDate(folder, unused, build) {
  const note = `${root}${folder}/.sources`;
  const sources = fingerprint(unused);
  if (existsSync(note) && readFileSync(note, 'utf8') === sources) return true;
  rmSync(root + folder, { recursive: true, force: true });
  if (!(await build())) return false;
  writeFileSync(note, sources);
  return true;
}

/** Never part of a build, as no test is. What isn't known here is taken for a part of it. */
const UNUSED = [
  ...['android', 'build', 'dist', 'docs', 'e2e', 'ios', 'modules', 'node_modules', 'plugins'],
  ...['README.md', 'scripts', 'test-results', 'tests'],
];

/** Stands for all that a build is made from: sources, settings, and the versions of the libraries. */
function fingerprint(unused) {
  const settings = Object.entries(process.env).filter(([name]) =>
    /^(EXPO_PUBLIC_|EDITION$)/.test(name),
  );
  const hash = createHash('sha256').update(JSON.stringify(settings.sort()));
  const isUsed = (name) =>
    ![...UNUSED, ...unused].includes(name) && (!name.startsWith('.') || name.startsWith('.env'));
  for (const name of readdirSync(root).filter(isUsed).sort())
    for (const path of filesOf(name))
      if (!/\.test\./.test(path)) hash.update(path).update(readFileSync(root + path));
  return hash.digest('hex');
}

const filesOf = (name) =>
  (statSync(root + name).isFile()
    ? [name]
    : readdirSync(root + name, { recursive: true }).map((path) => `${name}/${path}`)
  )
    .filter((path) => statSync(root + path).isFile())
    .sort();
