// Compiles both phones' bundles to bytecode, starts them with a made-up system around them, and
// generates both native projects into a scratch folder: it shows that the code, the plug-ins and the
// permissions fit together.
import {
  cpSync,
  existsSync,
  mkdtempSync,
  readFileSync,
  rmSync,
  symlinkSync,
  writeFileSync,
} from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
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

const scratch = mkdtempSync(join(tmpdir(), 'phones-'));
for (const name of ['app.config.js', 'package.json', 'assets', 'index.ts'])
  if (existsSync(root + name)) cpSync(root + name, join(scratch, name), { recursive: true });
symlinkSync(`${root}node_modules`, join(scratch, 'node_modules'));
// The real files belong to whoever publishes the app; any will do to see that the plug-in fits.
writeFileSync(join(scratch, 'google-services.json'), '{"project_info":{},"client":[]}');
writeFileSync(join(scratch, 'GoogleService-Info.plist'), '<plist version="1.0"><dict/></plist>');
const generated = await run('expo', ['prebuild', '--no-install', '--clean'], {
  cwd: scratch,
  env: {
    GOOGLE_SERVICES_JSON: './google-services.json',
    GOOGLE_SERVICES_PLIST: './GoogleService-Info.plist',
  },
});
rmSync(scratch, { recursive: true, force: true });
if (!generated) stop('The native projects could not be generated: see the messages above.');
console.log('\nBoth bundles and both native projects are sound.');
