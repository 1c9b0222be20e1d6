// All checks: layout and rules of the code, types, rules of the trade, members' roads. They run side
// by side, and each prints what it has to say when it ends. "--all" walks through every route, modal
// and component too.
import { closeSync, mkdtempSync, openSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { buildGallery, buildWalk, buildWeb } from './builds.mjs';
import { provideChromium } from './chromium.mjs';
import { checkMachine, run } from './tools.mjs';

checkMachine();
const isWhole = process.argv.includes('--all');
const scratch = mkdtempSync(join(tmpdir(), 'reports-'));
let passed = 0;
let failed = 0;

const count = (good, bad) => {
  passed += good;
  failed += bad;
};

/** `start` gets the options that gather its output, and says whether it succeeded. */
async function step(title, start) {
  const log = join(scratch, `${title}.log`);
  const output = openSync(log, 'w');
  const startedAt = Date.now();
  const succeeded = await start({ stdio: ['ignore', output, output] });
  closeSync(output);
  const seconds = Math.round((Date.now() - startedAt) / 1000);
  console.log(`\n${title}: ${succeeded ? 'passed' : 'FAILED'} in ${seconds} s`);
  if (!succeeded) console.log(readFileSync(log, 'utf8'));
  return succeeded;
}

async function check(title, start) {
  const succeeded = await step(title, start);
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

async function checkRules() {
  const report = join(scratch, 'rules.json');
  const args = ['run', '--reporter=dot', '--reporter=json', `--outputFile=${report}`];
  const succeeded = await step('Rules', (output) => run('vitest', args, output));
  countReport(report, (rules) => [rules.numPassedTests, rules.numFailedTests], succeeded);
}

async function checkRoads() {
  const builds = Promise.all([
    check('The app for the browser', buildWeb),
    !isWhole || check('The app for the walk', buildWalk),
    !isWhole || check('The gallery of the components', buildGallery),
  ]);
  const browser = provideChromium();
  if (!browser) {
    console.error('\nThe browser tests need Chromium: install it, or name it in CHROMIUM.');
    count(0, 1);
  }
  if (!(await builds).every(Boolean) || !browser) return;

  const report = join(scratch, 'roads.json');
  const env = { CHROMIUM: browser, PLAYWRIGHT_JSON_OUTPUT_NAME: report };
  const succeeded = await step('Roads', (output) =>
    run('playwright', ['test', ...(isWhole ? [] : ['--project=web']), '--reporter=dot,json'], {
      ...output,
      env,
    }),
  );
  countReport(report, ({ stats }) => [stats.expected, stats.unexpected], succeeded);
}

console.log('Checking layout, types, rules and roads side by side ...');
await Promise.all([
  check('Layout and lint', (output) => run('biome', ['check', '--error-on-warnings'], output)),
  check('Hooks that don’t begin with “use”', (output) =>
    run('tsx', ['scripts/checkHooks.mjs'], output),
  ),
  check('Types for the browser', (output) => run('tsc', ['-p', 'tsconfig.json'], output)),
  check('Types for phones', (output) => run('tsc', ['-p', 'tsconfig.phone.json'], output)),
  checkRules(),
  checkRoads(),
]);
rmSync(scratch, { recursive: true });

console.log(`\n${passed} passed, ${failed} failed`);
process.exitCode = failed ? 1 : 0;
