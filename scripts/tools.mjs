import { spawn } from 'node:child_process';
import { existsSync } from 'node:fs';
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
