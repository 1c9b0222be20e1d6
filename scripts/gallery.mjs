// The components of the design system in all their states, in each theme.
import { createReadStream, existsSync } from 'node:fs';
import { createServer } from 'node:http';
import { extname } from 'node:path';
import { buildGallery, checkMachine, checkPort, root, stop } from './tools.mjs';

const types = {
  '.html': 'text/html',
  '.js': 'text/javascript',
  '.jpg': 'image/jpeg',
  '.mp4': 'video/mp4',
  '.png': 'image/png',
  '.ttf': 'font/ttf',
};

checkMachine();
const port = Number(process.env.PORT || 4100);
await checkPort(port);
if (!(await buildGallery())) stop('The gallery could not be built: see the messages above.');

createServer(({ url = '/' }, reply) => {
  const { pathname } = new URL(url, 'http://localhost');
  const path = pathname === '/' ? '/index.html' : pathname;
  const file = `${root}dist/gallery${path}`;
  const type = types[/** @type {keyof typeof types} */ (extname(path))];
  if (!type || !existsSync(file)) return reply.writeHead(404).end();
  reply.setHeader('Content-Type', type);
  createReadStream(file).pipe(reply);
}).listen(port, '127.0.0.1', () => console.log(`\n  Open http://localhost:${port}\n`));
