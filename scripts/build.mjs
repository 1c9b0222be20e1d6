// Brings a build for a browser up to date: `node scripts/build.mjs web`, or walk, or gallery.
import { buildGallery, buildWalk, buildWeb } from './builds.mjs';
import { checkMachine, stop } from './tools.mjs';

checkMachine();
const build = { web: buildWeb, walk: buildWalk, gallery: buildGallery }[process.argv[2]];
// What it says of each picture would hide what matters.
if (!(await build({ stdio: ['ignore', 'ignore', 'inherit'] })))
  stop('The build has failed: see the messages above.');
