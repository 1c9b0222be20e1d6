import { spawn } from 'node:child_process';
import { cpSync, existsSync, mkdirSync, rmSync } from 'node:fs';
import { createServer } from 'node:net';
import { fileURLToPath } from 'node:url';

export const root = fileURLToPath(new URL('..', import.meta.url));

/** Ends the script with one sentence that says what to do. */
export function stop(sentence) {
  console.error(sentence);
  process.exit(1);
}

export function checkMachine() {
  const [major, minor] = process.versions.node.split('.').map(Number);
  if (major < 20 || (major === 20 && minor < 19))
    stop(`This needs Node.js 20.19 or newer; here runs ${process.versions.node}.`);
  if (!existsSync(`${root}node_modules/expo`)) stop('Run "npm install" first.');
}

/** The Expo tools ask the network at every start unless they are told not to. */
const environment = { ...process.env, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' };
if (environment.CI !== undefined) environment.CI = 'true';

/** Starts a command of the project's own tools. */
export function start(command, args, { env = {}, ...options } = {}) {
  return spawn(`${root}node_modules/.bin/${command}`, args, {
    cwd: root,
    stdio: 'inherit',
    env: { ...environment, ...env },
    ...options,
  });
}

/** Runs a command to its end; says whether it succeeded. */
export const run = (command, args, options) =>
  new Promise((resolve) => {
    const child = start(command, args, options);
    child.on('error', () => resolve(false));
    child.on('close', (code) => resolve(code === 0));
  });

const isFree = (port) =>
  new Promise((resolve) => {
    const server = createServer();
    server.once('error', () => resolve(false));
    server.listen(port, '127.0.0.1', () => server.close(() => resolve(true)));
  });

export async function checkPort(port, name = 'PORT') {
  if (!(await isFree(port)))
    stop(
      `Port ${port} is taken. Choose another one, for example: ${name}=${port + 10} npm run ${process.env.npm_lifecycle_event ?? 'start'}`,
    );
}

/** The app as one folder of files for a browser, in dist/web. */
export function buildWeb(options = {}) {
  rmSync(`${root}dist/web`, { recursive: true, force: true });
  return run('expo', ['export', '--platform', 'web', '--output-dir', 'dist/web'], options);
}

/** Builds a folder with an index.html and an index.tsx of its own for a browser. */
export function buildPage(source, folder, options = {}) {
  rmSync(root + folder, { recursive: true, force: true });
  mkdirSync(root + folder, { recursive: true });
  cpSync(`${root}${source}/index.html`, `${root}${folder}/index.html`);
  const args = [
    'export:embed',
    ...['--platform', 'web', '--dev', 'false'],
    ...['--entry-file', `${source}/index.tsx`],
    ...['--bundle-output', `${folder}/index.js`, '--assets-dest', folder],
  ];
  return run('expo', args, options);
}

/**
 * The same with the guide that opens every route and modal, in dist/walk. It is a development build:
 * only there does React warn.
 */
export const buildWalk = (options = {}) =>
  run('expo', ['export', '--platform', 'web', '--dev', '--output-dir', 'dist/walk'], {
    ...options,
    env: { WALK: '1' },
  });

/** Every component of the design system on pages of its own, in dist/gallery. */
export const buildGallery = (options = {}) => buildPage('gallery', 'dist/gallery', options);
