// The built app and the local backend on one port, as the browser tests use them.
import { buildWeb } from './builds.mjs';
import { checkMachine, checkPort, run, stop } from './tools.mjs';

checkMachine();
const port = Number(process.env.PORT || 4000);
await checkPort(port);
if (!(await buildWeb())) stop('The app could not be built: see the messages above.');
console.log(`\n  Open http://localhost:${port}\n`);
await run('tsx', ['backend/server.ts'], { env: { PORT: String(port) } });
