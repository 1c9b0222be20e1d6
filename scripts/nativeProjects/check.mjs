// Generates each edition's native projects into a scratch folder, and reads in them what would
// stop a build or surprise a member. Nothing is compiled.
import { cpSync, mkdtempSync, readFileSync, rmSync, symlinkSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { root, run } from '../tools.mjs';
import { androidFaults } from './android.mjs';
import { iosFaults } from './ios.mjs';

const editionsFile = 'src/platform/editions.json';
const sources = [
  'app.config.js',
  'package.json',
  'react-native.config.js',
  'index.ts',
  'assets',
  'plugins',
  'src/assets/images/map',
  editionsFile,
];

/** Prints each fault; says whether there was none. */
export async function checkNativeProjects() {
  const editions = Object.entries(JSON.parse(readFileSync(root + editionsFile, 'utf8')));
  const faults = await Promise.all(
    editions.map(async ([name, edition]) =>
      (await faultsOf(name, edition)).map((fault) => `${name}, ${fault}`),
    ),
  );
  for (const fault of faults.flat()) console.error(fault);
  return faults.flat().length === 0;
}

async function faultsOf(name, edition) {
  const folder = mkdtempSync(join(tmpdir(), 'phones-'));
  try {
    if (!(await generate(folder, name))) return ['the projects could not be generated'];
    const domains = [edition.production.domain, edition.staging.domain];
    const hosts = domains.flatMap((domain) => [`app.${domain}`, `*.${domain}`]);
    const expected = { ...edition, hosts };
    return [
      ...(await androidFaults(folder, expected)).map((fault) => `Android: ${fault}`),
      ...iosFaults(folder, expected).map((fault) => `iOS: ${fault}`),
    ];
  } finally {
    rmSync(folder, { recursive: true, force: true });
  }
}

function generate(folder, edition) {
  for (const name of sources) cpSync(root + name, join(folder, name), { recursive: true });
  symlinkSync(`${root}node_modules`, join(folder, 'node_modules'));
  // The real files belong to whoever publishes the app; any will do to see that the plug-in fits.
  writeFileSync(join(folder, 'google-services.json'), '{"project_info":{},"client":[]}');
  writeFileSync(join(folder, 'GoogleService-Info.plist'), '<plist version="1.0"><dict/></plist>');
  return run('expo', ['prebuild', '--no-install', '--clean'], {
    cwd: folder,
    stdio: ['ignore', 'ignore', 'inherit'],
    env: {
      EDITION: edition,
      GOOGLE_SERVICES_JSON: '',
      GOOGLE_SERVICES_PLIST: '',
      EXPO_PUBLIC_GOOGLE_MAPS_KEY: '',
      EXPO_PUBLIC_BRAZE_ANDROID_KEY: 'any',
      EXPO_PUBLIC_BRAZE_IOS_KEY: 'any',
      EXPO_PUBLIC_BRAZE_ENDPOINT: 'braze.example',
      SENTRY_AUTH_TOKEN: '',
    },
  });
}
