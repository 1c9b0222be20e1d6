// The local backend and the app in development: a saved change shows at once.
import { checkMachine, checkPort, start, stop } from './tools.mjs';

checkMachine();
const port = Number(process.env.PORT || 4000);
const appPort = Number(process.env.APP_PORT || 8081);
await checkPort(port);
await checkPort(appPort, 'APP_PORT');

const backendAddress = `http://localhost:${port}`;
const appAddress = `http://localhost:${appPort}`;

const app = start('expo', ['start', '--web', '--port', String(appPort)], {
  env: { BROWSER: 'none', EXPO_PUBLIC_BACKEND_ENDPOINT: backendAddress },
  stdio: ['ignore', 'pipe', 'inherit'],
});
const backend = start('tsx', ['backend/server.ts'], {
  env: { PORT: String(port), APP_URL: appAddress },
});

const end = () => {
  app.kill();
  backend.kill();
};
process.on('SIGINT', end);
process.on('SIGTERM', end);
for (const child of [app, backend])
  child.on('close', (code) => {
    end();
    process.exitCode ||= code ?? 0;
  });

// The bundler speaks of its own address and of phones; only what goes wrong matters here.
app.stdout.on('data', (text) => {
  if (/error|unable|cannot/i.test(String(text))) process.stderr.write(text);
});

console.log('Preparing the app, which takes half a minute the first time ...');
await prepared();
console.log(`
  Open ${backendAddress}

  It shows the app as on a phone, and who can sign in there and how.
  Ctrl+C ends it.
`);

/** Asks for the page and its script once, so that the first visit finds them ready. */
async function prepared() {
  for (let attempt = 0; attempt < 240; attempt += 1) {
    try {
      const page = await (await fetch(appAddress)).text();
      const script = page.match(/<script src="([^"]+)"/)?.[1];
      if (script && (await fetch(new URL(script, appAddress))).ok) return;
    } catch {
      // The bundler isn't listening yet.
    }
    await new Promise((resolve) => setTimeout(resolve, 500));
  }
  end();
  stop('The app could not be prepared: see the messages above.');
}
