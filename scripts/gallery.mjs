// The components of the design system in all their states, in each theme.
import { buildGallery } from './builds.mjs';
import { galleryServer } from './galleryServer.mjs';
import { checkMachine, checkPort, root, stop } from './tools.mjs';

checkMachine();
const port = Number(process.env.PORT || 4100);
await checkPort(port);
if (!(await buildGallery())) stop('The gallery could not be built: see the messages above.');

galleryServer(`${root}dist/gallery`).listen(port, '127.0.0.1', () =>
  console.log(`\n  Open http://localhost:${port}\n`),
);
