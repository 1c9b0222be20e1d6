import { buildPage } from '../../scripts/builds.mjs';
import { root } from '../../scripts/tools.mjs';
import { openPhone, timeStart } from '../browser';
import { compare, type Measure } from '../measure';

export const measure: Measure = async ({ rounds }) => {
  if (!(await buildPage('bench/oneScreen', 'dist/oneScreen', { stdio: 'ignore' })))
    throw new Error('bench/oneScreen could not be built');
  const app = await openPhone({});
  const oneScreen = await openPhone({ appFolder: `${root}dist/oneScreen` });
  const modules: number[] = [];
  return [
    await compare({
      what: 'the start until the sign-in shows',
      against: 'one screen inside the same libraries',
      atMost: 1.5,
      rounds,
      async subject() {
        const start = await timeStart(app, 'Continue');
        modules.push(start.modules);
        return start.processorTime;
      },
      yardstick: async () => (await timeStart(oneScreen, 'Continue')).processorTime,
    }),
    // It must not grow with the screens: a rise means that the start runs code which it doesn't need.
    { what: 'modules that have run by then', unit: 'count', values: modules, atMost: 885 },
  ];
};
