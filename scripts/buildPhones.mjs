// Compiles both phones' bundles to bytecode, starts them with a made-up system around them, and
// generates both native projects into a scratch folder: it shows that the code, the plug-ins and the
// permissions fit together.
import { readFileSync } from 'node:fs';
import { checkNativeProjects } from './nativeProjects/check.mjs';
import { checkMachine, root, run, stop } from './tools.mjs';

checkMachine();
const bundle = (folder, ...options) =>
  run('expo', [
    'export',
    ...['--platform', 'android', '--platform', 'ios'],
    ...['--output-dir', folder],
    ...options,
  ]);
const readable = 'dist/phonesReadable';
const bundled =
  (await bundle('dist/phones')) && (await bundle(readable, '--no-bytecode', '--no-minify'));
if (!bundled) stop('The phone bundles could not be built: see the messages above.');

const { fileMetadata } = JSON.parse(readFileSync(`${root}${readable}/metadata.json`, 'utf8'));
const bundles = [fileMetadata.android, fileMetadata.ios].map(
  (file) => `${readable}/${file.bundle}`,
);
if (!(await run('tsx', ['scripts/startPhones.ts', ...bundles])))
  stop('The app does not start on both phones: see the messages above.');

if (!(await checkNativeProjects()))
  stop('The native projects have faults: see the messages above.');
console.log('\nBoth bundles and both native projects are sound.');
