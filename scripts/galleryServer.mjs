import { createReadStream, existsSync } from 'node:fs';
import { createServer } from 'node:http';
import { extname } from 'node:path';

const types = {
  '.html': 'text/html',
  '.js': 'text/javascript',
  '.jpg': 'image/jpeg',
  '.mp4': 'video/mp4',
  '.png': 'image/png',
  '.ttf': 'font/ttf',
};

/**
 * Serves the gallery that is built in a folder.
 * @param {string} folder
 */
export const galleryServer = (folder) =>
  createServer(({ url = '/' }, reply) => {
    const { pathname } = new URL(url, 'http://localhost');
    const path = pathname === '/' ? '/index.html' : pathname;
    const file = `${folder}${path}`;
    const type = types[/** @type {keyof typeof types} */ (extname(path))];
    if (!type || !existsSync(file)) return reply.writeHead(404).end();
    reply.setHeader('Content-Type', type);
    createReadStream(file).pipe(reply);
  });
