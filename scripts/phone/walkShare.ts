// Walks the roads of these titles with one bundle, one after the other, and prints what fails.
import { controlOf } from '../../backend/controlClient';
import { startBackend } from '../../backend/server';
import { checkCalls } from '../../walk/walker';
import { compile } from './phone.mjs';
import { type PhoneWalker, phoneWalker } from './phoneWalker';
import { roads } from './roads';

const TOLD_LINES = 8;

async function walkShare([system = '', file = '', ...titles]: string[]) {
  const bundle = compile(file);
  const backend = controlOf((await startBackend({ port: 0 })).url);
  let walker: PhoneWalker | undefined;
  let hasFailed = false;

  // The app's promises and microtasks are those of this process.
  process.on('unhandledRejection', (error) => walker?.phone().fail(error));
  process.on('uncaughtException', (error) => walker?.phone().fail(error));

  for (const road of roads.filter(({ title }) => titles.includes(title))) {
    await backend.reset();
    walker = phoneWalker(bundle, system, backend);
    try {
      await road.walk(walker, backend);
      walker.checkFaults();
      await checkCalls(backend);
    } catch (error) {
      hasFailed = true;
      const lines = String(error).split('\n').slice(0, TOLD_LINES);
      console.error(`✗ ${system}, ${road.title}\n  ${lines.join('\n  ')}\n`);
    }
    walker.switchOff();
  }
  process.exit(hasFailed ? 1 : 0);
}

walkShare(process.argv.slice(2));
