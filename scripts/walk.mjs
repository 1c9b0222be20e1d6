// Opens every route and modal in a browser. Options go to Playwright: `npm run walk -- -g TopUp`.
import { checkMachine, run } from './tools.mjs';

checkMachine();
const args = ['test', '--project=walk', '--reporter=line', ...process.argv.slice(2)];
process.exitCode = (await run('playwright', args)) ? 0 : 1;
