// All checks: layout and rules of the code, types, rules of the trade, members' roads.
import { mkdtempSync, readFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { provideChromium } from './chromium.mjs';
import { buildGallery, buildWalk, buildWeb, checkMachine, run } from './tools.mjs';

checkMachine();
const reports = mkdtempSync(join(tmpdir(), 'reports-'));
let passed = 0;
let failed = 0;

const count = (good, bad) => {
  passed += good;
  failed += bad;
};

async function check(title, outcome) {
  console.log(`\n${title}`);
  const succeeded = await outcome();
  count(succeeded ? 1 : 0, succeeded ? 0 : 1);
  return succeeded;
}

/** The numbers stand in the runner's report; a runner that broke down before counts as a failure. */
function countReport(file, read, succeeded) {
  try {
    const [good, bad] = read(JSON.parse(readFileSync(file, 'utf8')));
    count(good, bad || (succeeded ? 0 : 1));
  } catch {
    count(0, 1);
  }
}

await check('Layout and lint', () => run('biome', ['check', '--error-on-warnings']));
await check('Types for the browser', () => run('tsc', ['-p', 'tsconfig.json']));
await check('Types for phones', () => run('tsc', ['-p', 'tsconfig.phone.json']));

console.log('\nRules');
const rules = join(reports, 'rules.json');
const rulesHold = await run('vitest', [
  'run',
  '--reporter=dot',
  '--reporter=json',
  `--outputFile=${rules}`,
]);
countReport(rules, (report) => [report.numPassedTests, report.numFailedTests], rulesHold);

const browser = provideChromium();
if (!browser) {
  console.error(
    '\nThe browser tests need Chromium: install it, or name it in the setting CHROMIUM.',
  );
  count(0, 1);
} else if (
  (await check('The app for the browser', buildWeb)) &&
  (await check('The app with the guide of the walk', buildWalk)) &&
  (await check('The gallery of the components', buildGallery))
) {
  console.log('\nRoads');
  const roads = join(reports, 'roads.json');
  const roadsHold = await run('playwright', ['test', '--reporter=line,json'], {
    env: { CHROMIUM: browser, PLAYWRIGHT_JSON_OUTPUT_NAME: roads },
  });
  countReport(roads, ({ stats }) => [stats.expected, stats.unexpected + stats.flaky], roadsHold);
}

console.log(`\n${passed} passed, ${failed} failed`);
process.exitCode = failed ? 1 : 0;
