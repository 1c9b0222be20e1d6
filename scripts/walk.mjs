// Opens every route and modal in a browser. Options go to Playwright: `npm run walk -- -g TopUp`.
import { buildWalk, checkMachine, run, stop } from './tools.mjs';

checkMachine();
if (!(await buildWalk())) stop('The app could not be built: see the messages above.');
const options = ['--reporter=line', ...process.argv.slice(2)];
process.exitCode = (await run('playwright', ['test', 'e2e/walk.test.ts', ...options])) ? 0 : 1;
