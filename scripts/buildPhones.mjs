// Compiles both phones' bundles to bytecode, walks through the app with a made-up system around it,
// and reads the generated native projects.
//
// `--only Pay,Map` walks the rows of these names and nothing else; `--system android` on one system.
import { parseArgs } from 'node:util';
import { checkNativeProjects } from './nativeProjects/check.mjs';
import { checkMachine, run, stop } from './tools.mjs';

checkMachine();
const { only, system } = parseArgs({
  options: { only: { type: 'string' }, system: { type: 'string' } },
}).values;
const systems = system ? [system] : ['android', 'ios'];

async function bundle(folder, options, env) {
  const platforms = systems.flatMap((name) => ['--platform', name]);
  const isBuilt = await run('expo', ['export', ...platforms, '--output-dir', folder, ...options], {
    env,
    stdio: ['ignore', 'ignore', 'inherit'],
  });
  if (!isBuilt) stop('The phone bundles could not be built: see the messages above.');
}

const walked = 'dist/phonesWalked';
console.log('Bundling the app with the guide of the walk');
await bundle(walked, ['--no-bytecode', '--no-minify'], { WALK: '1' });
if (!(await run('tsx', ['scripts/phone/walkPhones.ts', walked, ...(only?.split(',') ?? [])])))
  stop('The walk has failed: see the messages above.');

if (!only && !system) {
  console.log('Compiling the bundles that ship');
  await bundle('dist/phones', [], { WALK: '' });
  console.log('Reading the native projects');
  if (!(await checkNativeProjects()))
    stop('The native projects have faults: see the messages above.');
  console.log(
    '\nBoth bundles compile, every route and modal opens on a made-up Android and iOS, and the ' +
      'generated projects read as expected. No native code was compiled, and no phone has run the app.',
  );
}
