import { openPhone, startApp, timeDuring } from '../browser';
import { type Measure, repeat } from '../measure';

export const measure: Measure = async ({ size, rounds }) => {
  const { page } = await startApp(await openPhone({ ...size, member: 'ben' }), 'PAY');
  await page.mouse.move(195, 500);
  const scrolls = await repeat(rounds, async () => {
    const { longestHold } = await timeDuring(page, () => page.mouse.wheel(0, 1500));
    const rows = page.getByRole('button', { name: /\d (mi|ft)/ });
    await rows.first().waitFor();
    return { longestHold, rows: await rows.count() };
  });
  return [
    {
      what: 'rows of the restaurant list that are mounted after a scroll',
      unit: 'count',
      values: scrolls.map(({ rows }) => rows),
      atMost: 80,
    },
    {
      what: 'the longest hold by a scroll',
      unit: 'ms',
      values: scrolls.map(({ longestHold }) => longestHold),
      atMost: 50,
    },
  ];
};
