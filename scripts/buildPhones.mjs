// Compiles both phones' bundles to bytecode, walks through the app with a made-up system around it,
// and reads the generated native projects.
//
// The walk takes Android's bundle as it ships, and a development build for iOS: only there does React
// warn. `--only Pay,Map` walks the rows of these names and nothing else; `--system android` on one
// system; `--dev` and `--no-dev` choose the builds.
import { parseArgs } from 'node:util';
import { compileBytecode } from './bytecode.mjs';
import { checkNativeProjects } from './nativeProjects/check.mjs';
import { checkMachine, run, stop } from './tools.mjs';

checkMachine();
const { only, system, dev } = parseArgs({
  options: { only: { type: 'string' }, system: { type: 'string' }, dev: { type: 'boolean' } },
  allowNegative: true,
}).values;
const systems = system ? [system] : ['android', 'ios'];

const bundle = (platforms, folder, env, ...options) =>
  run(
    'expo',
    [
      'export',
      ...platforms.flatMap((name) => ['--platform', name]),
      ...['--output-dir', folder, '--no-bytecode', '--no-minify'],
      ...options,
    ],
    { env, stdio: ['ignore', 'ignore', 'inherit'] },
  );

const shipped = 'dist/phones';
const walked = systems.map((name) => ({
  name,
  folder: `dist/phonesWalked/${name}`,
  options: (dev ?? name === 'ios') ? ['--dev'] : [],
}));
const isWhole = !only && !system && dev === undefined;

const folders = walked.map(({ folder }) => folder).join();
const names = only?.split(',') ?? [];
const walk = () => run('tsx', ['scripts/phone/walkPhones.ts', folders, ...names]);
const compile = async () =>
  (await bundle(systems, shipped, { WALK: '' })) && compileBytecode(shipped);

console.log('Bundling the app with the guide of the walk');
const areBundled = await Promise.all(
  walked.map(({ name, folder, options }) => bundle([name], folder, { WALK: '1' }, ...options)),
);
if (!areBundled.every(Boolean))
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
