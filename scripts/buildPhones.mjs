// Compiles both phones' bundles to bytecode, walks through the app with a made-up system around it,
// and reads the generated native projects.
//
// `--only Pay,Map` walks the rows of these names and nothing else; `--system android` on one system.
// `--dev` walks development builds: only in them does React warn. They take twice as long.
import { parseArgs } from 'node:util';
import { compileBytecode } from './bytecode.mjs';
import { checkNativeProjects } from './nativeProjects/check.mjs';
import { checkMachine, run, stop } from './tools.mjs';

checkMachine();
const { only, system, dev } = parseArgs({
  options: { only: { type: 'string' }, system: { type: 'string' }, dev: { type: 'boolean' } },
}).values;
const systems = system ? [system] : ['android', 'ios'];

/** Both entries are bundled with the same options, so that the second finds its files compiled. */
function bundle(folder, env) {
  const platforms = systems.flatMap((name) => ['--platform', name]);
  const options = ['--output-dir', folder, '--no-bytecode', '--no-minify'];
  if (dev) options.push('--dev');
  return run('expo', ['export', ...platforms, ...options], {
    env,
    stdio: ['ignore', 'ignore', 'inherit'],
  });
}

const walked = 'dist/phonesWalked';
const shipped = 'dist/phones';
const isWhole = !only && !system && !dev;

const walk = () => run('tsx', ['scripts/phone/walkPhones.ts', walked, ...(only?.split(',') ?? [])]);
const compile = async () => (await bundle(shipped, { WALK: '' })) && compileBytecode(shipped);

console.log('Bundling the app with the guide of the walk');
if (!(await bundle(walked, { WALK: '1' })))
  stop('The phone bundles could not be built: see the messages above.');

if (isWhole) console.log('Walking, compiling the bundles that ship, reading the native projects');
const [hasWalked, hasCompiled, areProjectsSound] = await Promise.all([
  walk(),
  !isWhole || compile(),
  !isWhole || checkNativeProjects(),
]);
if (!hasWalked) stop('The walk has failed: see the messages above.');
if (!hasCompiled) stop('The bundles that ship could not be compiled: see the messages above.');
if (!areProjectsSound) stop('The native projects have faults: see the messages above.');

if (isWhole)
  console.log(
    '\nBoth bundles compile, every route and modal opens on a made-up Android and iOS, and the ' +
      'generated projects read as expected. No native code was compiled, and no phone has run the app.',
  );
